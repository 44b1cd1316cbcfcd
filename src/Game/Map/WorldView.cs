namespace Nimbara.Maps;

/// <summary>Opens the world's eye for one game mode. Stands beside its <see cref="GameModeView"/>.</summary>
public sealed class WorldView(TrelvaneWorldManager world, RenderMode mode, SceneObject camera) : Component
{
    protected override void OnEnabled()
    {
        world.SetViewMode(mode);
        camera.Active = true;
    }

    protected override void OnDisabled() => camera.Active = false;
}
