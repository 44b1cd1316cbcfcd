namespace Nimbara.CreatureResearch;

/// <summary>
/// A ring of light that runs over a creature's body. A copy of the body is drawn on top, visible only within the ring.
/// </summary>
public sealed class CreaturePulse
{
    private readonly Material material = new(new Shader(CreatureMaterials.Read("pulse"), CreatureMaterials.Read("points")))
    {
        IsTransparent = true, Blending = Blending.Light, Order = 2,
    };

    private readonly List<Renderer> copies = [];
    private float radius;
    private bool isRunning;

    public CreaturePulse(CreatureView creature)
    {
        foreach (var skin in creature.Owner.GetAllInChildren<CreatureSkin>(includeInactive: true))
        {
            foreach (var part in skin.Figure.Parts.Where(static part => part.Material == "body"))
                copies.Add(skin.Owner.Add(new Renderer(part.Mesh, material) { Pose = skin.Pose, Enabled = false }));
        }
    }

    /// <summary>Starts a ring at a point in the world.</summary>
    public void Start(Vector3 from)
    {
        material.Set("_PulseWorldSpaceCenterPoint", from);
        radius = 0;
        isRunning = true;
        copies.ForEach(static copy => copy.Enabled = true);
    }

    /// <param name="speed">In units a second.</param>
    public void Grow(float speed)
    {
        if (isRunning)
            material.Set("_PulseRadius", radius += Clock.Delta * speed);
    }

    public void Remove()
    {
        copies.ForEach(static copy => copy.Destroy());
        copies.Clear();
    }
}
