namespace Nimbara.AR;

/// <summary>Shows developers where the giants' sky has its north, by a red post. Like the giants it is seen above the roofs alone.</summary>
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

/// <summary>Shows developers the room in which the camera moves: its middle, and a post at each side, all of them higher than the roofs.</summary>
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
