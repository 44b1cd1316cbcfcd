namespace Trelvane.Maps.S2Lib;

/// <summary>Draws the border of a cell on the map, for developers.</summary>
public sealed class S2CellVisualizer(Map map, ulong s2id, Color borderColour) : Component
{
    /// <summary>Above the roofs, in units.</summary>
    private const float Height = 1;

    private const float Width = 1.5f;

    private readonly GeoCoordinate centre = new S2Cell(s2id).Centre;
    private readonly Material border = new(borderColour);

    public Color BorderColour
    {
        get => border.GetVector("color") is var color ? new Color(color.X, color.Y, color.Z, color.W) : default;
        set => border.Set("color", value);
    }

    protected override void OnCreated()
    {
        Owner.Name = $"S2 CELL {s2id}";
        var middle = map.ToWorld(centre);
        var maker = new MeshMaker();
        for (var side = 0; side < 4; side++)
            maker.Bar(Color.White, CornerAt(side), CornerAt((side + 1) % 4), Width);
        Owner.Add(new Renderer(maker.Make(), border));

        Vector3 CornerAt(int number) => map.ToWorld(new S2Cell(s2id).Corner(number)) - middle + new Vector3(0, Height, 0);
    }

    protected override void OnLateUpdate() => Owner.Position = map.ToWorld(centre);
}
