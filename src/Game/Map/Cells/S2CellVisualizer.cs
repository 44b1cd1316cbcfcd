namespace Trelvane.Maps.S2Lib;

/// <summary>Draws the border of a cell on the map, with the cell's id in its middle, for developers.</summary>
public sealed class S2CellVisualizer(Map map, ulong s2id, Color borderColour) : Component
{
    /// <summary>Above the ground, in units.</summary>
    private const float Height = 1;

    private const float Width = 1.5f;

    private readonly S2Cell cell = new(s2id);
    private readonly Material border = new(borderColour);
    private SceneObject[] sides = [];

    public Color BorderColour
    {
        get => border.GetVector("color") is var color ? new Color(color.X, color.Y, color.Z, color.W) : default;
        set => border.Set("color", value);
    }

    protected override void OnCreated()
    {
        Owner.Name = $"S2 CELL {s2id}";
        sides = [.. Enumerable.Range(0, 4).Select(_ => Owner.AddChild(new SceneObject("Side") { Components = { new Renderer(Mesh.Box(Vector3.One), border) } }))];
        Owner.AddChild(new Element("Words")
        {
            Components = { new Canvas { Order = Layers.World } },
            Children =
            {
                new Element("Id")
                {
                    Components = { new InWorld { Place = () => map.ToWorld(cell.Centre) }, new Shape { Corner = 24, Fill = Palette.Ink2 }, new Row { Padding = new(18, 6), FitWidth = true, FitHeight = true } },
                    Children = { new Element { Components = { new Label(Owner.Name) { Style = TextStyles.Small, Color = Color.White, Fit = LabelFit.Both } } } },
                },
            },
        });
    }

    /// <summary>The land moves under the player, and shrinks when the player zooms out.</summary>
    protected override void OnLateUpdate()
    {
        for (var i = 0; i < sides.Length; i++)
        {
            var (from, to) = (CornerAt(i), CornerAt((i + 1) % sides.Length));
            var way = to - from;
            sides[i].Position = (from + to) / 2;
            sides[i].LocalAngles = new(0, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
            sides[i].LocalScale = new(Width, Width, way.Length());
        }
    }

    private Vector3 CornerAt(int number) => map.ToWorld(cell.Corner(number)) + new Vector3(0, Height, 0);
}
