namespace Nimbara.Engine;

/// <summary>Shows a mesh where its object stands.</summary>
public sealed class Renderer : Component
{
    public Renderer() { }

    public Renderer(Mesh mesh, Material material) => (Mesh, Material) = (mesh, material);

    public Mesh? Mesh { get; set; }

    /// <summary>Shared with whoever else has it; take a <see cref="Material.Copy"/> to change it for this one alone.</summary>
    public Material Material { get; set; } = new();

    /// <summary>Moves the mesh, when it belongs to a <see cref="Figure"/> or an effect.</summary>
    public Motion? Pose { get; set; }

    /// <summary>The one camera that sees it, whatever its layer is; null for all that see the layer.</summary>
    public Camera? OnlyFor { get; set; }

    /// <summary>The room that it takes in the world, as far as its mesh at rest tells.</summary>
    public Bounds Bounds => Mesh is { } mesh ? Bounds.Around(mesh.Middle, mesh.Reach, Owner.WorldMatrix) : new Bounds(Owner.Position, Owner.Position);

    /// <summary>Has the graphics card learn its mesh and material before anybody sees it. Done by itself once its object is active.</summary>
    public void Prepare()
    {
        if (Camera.HasPicture)
            Runtime.Current.World.Unknown.Enqueue(this);
    }

    protected override void OnCreated() => Prepare();

    protected override void OnEnabled() => Runtime.Current.World.Renderers.Add(this);

    protected override void OnDisabled() => Runtime.Current.World.Renderers.Remove(this);
}
