namespace Nimbara.AR;

/// <summary>
/// A red post that shows developers the north of the giants' sky. Like the giants, it is only visible above the roofs.
/// </summary>
public sealed class NorthMark : SceneObject
{
    private const float Distance = 120;

    public NorthMark(Camera eye) : base("North")
    {
        Active = false;
        LocalPosition = new Vector3(0, 0, Distance);
        Components.Add(new Renderer(Mesh.Box(new(3, 400, 3)), new Material(new Color(1, 0.2f, 0.15f))) { OnlyFor = eye });
    }
}

/// <summary>
/// Posts that show developers the space in which the camera moves: one in the middle and one at each side, all higher
/// than the roofs.
/// </summary>
public sealed class RoomMarks : SceneObject
{
    private const float Distance = 5;

    public RoomMarks(Camera eye) : base("Room")
    {
        Active = false;
        var material = new Material(new Color(0.2f, 0.9f, 1));
        foreach (var place in new[] { Vector3.Zero, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ })
            Children.Add(new SceneObject("Mark") { LocalPosition = place * Distance, Components = { new Renderer(Mesh.Box(new(0.1f, 12, 0.1f)), material) { OnlyFor = eye } } });
    }
}
