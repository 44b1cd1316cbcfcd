namespace Nimbara.Maps;

/// <summary>Switches a camera on while its game mode is shown. Sits on the same object as the <see cref="GameModeView"/>.</summary>
public sealed class WorldView(TrelvaneWorldManager world, RenderMode mode, SceneObject camera) : Component
{
    protected override void OnEnabled()
    {
        world.SetViewMode(mode);
        camera.Active = true;
    }

    protected override void OnDisabled() => camera.Active = false;
}
