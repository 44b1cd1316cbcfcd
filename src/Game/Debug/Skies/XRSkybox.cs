namespace Drennic.Rendering;

/// <summary>Shows a picture of the sky on the mesh of its object.</summary>
public sealed class XRSkybox : Component
{
    private readonly List<Material> materials = [];

    public Texture? SkyCubemap
    {
        get;
        set
        {
            field = value;
            if (value is not null)
                materials.ForEach(material => material.Set("_Cubemap", value));
        }
    }

    /// <summary>A sphere round the viewer. Hidden until a sky is chosen.</summary>
    public static SceneObject Build() => new("Skybox")
    {
        Active = false, Components = { new Renderer(Mesh.Ball(400, 24), new Material(SkyboxShaders.Panorama) { IsTwoSided = true }), new XRSkybox() },
    };

    protected override void OnCreated() => materials.AddRange(Owner.GetAllInChildren<Renderer>(includeInactive: true).Where(renderer => renderer.Owner == Owner).Select(static renderer => renderer.Material));
}
