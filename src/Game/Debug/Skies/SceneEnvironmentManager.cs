namespace Drennic.Rendering;

/// <summary>Gives a scene its sky, behind everything that stands in it.</summary>
public sealed class SceneEnvironmentManager(Material skyboxMaterial) : Component
{
    private Renderer? sky;

    protected override void OnEnabled()
    {
        sky ??= Owner.Add(new Renderer(Mesh.Ball(500, 12), skyboxMaterial));
        sky.Enabled = true;
    }

    protected override void OnDisabled() => sky?.Enabled = false;
}
