namespace Nimbara.Engine.Tests;

public sealed class TriggerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];

    public void Dispose() => player.Dispose();

    public static TheoryData<string, Vector3, bool> Places => new()
    {
        // A ball of radius 1 against a box of 2 x 2 x 2, a capsule 4 high with radius 1, a ball of radius 1, each at the origin.
        { "box", new(1.9f, 0, 0), true }, { "box", new(2.1f, 0, 0), false },
        { "box", new(1.8f, 1.8f, 0), false }, { "box", new(1.6f, 1.6f, 0), true },
        { "box", new(0, 0, 0), true },
        { "capsule", new(0, 2.9f, 0), true }, { "capsule", new(0, 3.1f, 0), false },
        { "capsule", new(1.5f, 2.2f, 0), true }, { "capsule", new(1.9f, 2.2f, 0), false },
        { "ball", new(1.4f, 1.4f, 0), true }, { "ball", new(1.5f, 1.5f, 0), false },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void SolidShapesMeetWhereTheyTouch(string shape, Vector3 at, bool touches)
    {
        // Scaling, rotating and moving both together must change nothing.
        var world = Scenes.Spawn(new SceneObject { LocalPosition = new(7, -3, 2), LocalAngles = new(20, 50, 10), LocalScale = new(3) });
        world.AddChild(new SceneObject("shape") { Components = { Make(shape), new Teller(told) } });
        world.AddChild(new SceneObject("probe") { LocalPosition = at, Components = { new SphereCollider { Radius = 1, IsTrigger = true } } });
        player.Frame(3);
        Assert.Equal(touches ? ["shape enters probe"] : [], told);
    }

    [Fact]
    public void EnterAndLeaveAreToldOnceToBothSides()
    {
        var (a, b) = (Spawn("a", isTrigger: true), Spawn("b", isTrigger: false));
        Spawn("resting", isTrigger: true).Get<Collider>()!.Rests = true;
        a.Get<Collider>()!.Rests = true;
        player.Frame(5);
        Assert.Equal(["a enters b", "b enters a", "b enters resting", "resting enters b"], told.Order());

        told.Clear();
        b.Destroy();
        player.Frame(5);
        Assert.Equal(["a leaves b", "resting leaves b"], told.Order());
    }

    [Fact]
    public void FlatTriggersAreToldInTheFrameInWhichAnElementMoves()
    {
        var board = Scenes.Spawn(new Element { Size = new(1000), LocalScale = new(0.5f), Components = { new Canvas() } });
        var hexagon = Enumerable.Range(0, 6).Select(i => 90 * new Vector2(MathF.Cos(i * MathF.PI / 3), MathF.Sin(i * MathF.PI / 3))).ToArray();
        foreach (var (name, x, y) in new[] { ("left", 0f, 0f), ("right", 135, 78) })
        {
            board.AddChild(new Element(name)
            {
                Offset = new(x, y), Components = { new PolygonCollider { Points = hexagon, Rests = true }, new Teller(told) },
            });
        }

        var item = board.AddChild(new Element("item") { Offset = new(-200, 0), Components = { new CircleCollider { Radius = 20 } } });
        foreach (var (x, y, expected) in new (float, float, string[])[]
        {
            (-111, 0, []), (-109, 0, ["left enters item"]), (0, 0, []), (55, 39, ["right enters item"]),
            (135, 78, ["left leaves item"]), (135, 300, ["right leaves item"]),
        })
        {
            item.Offset = new Vector2(x, y);
            player.Frame();
            Assert.Equal(expected, told);
            told.Clear();
        }
    }

    [Fact]
    public void RaysHitBoxesAndCapsulesAndMayPassTriggers()
    {
        Scenes.Spawn(new SceneObject("box") { LocalPosition = new(0, 0, 10), LocalAngles = new(0, 90, 0), Components = { new BoxCollider { Size = new(2, 2, 6) } } });
        Scenes.Spawn(new SceneObject("rod") { LocalPosition = new(0, 0, 5), Components = { new CapsuleCollider { IsTrigger = true, Axis = Vector3.UnitX, Length = 6, Radius = 1 } } });

        Assert.Equal(("rod", 4f, -Vector3.UnitZ), Cast(new(1, 0, 0)));
        Assert.Equal(("box", 9f, -Vector3.UnitZ), Cast(new(2.9f, 0, 0), triggers: false));
        Assert.Null(Cast(new(3.1f, 0, 0), triggers: false));
        Assert.Null(Cast(new(0, 0, 5), triggers: false, length: 3));
        Assert.Equal("rod", Cast(new(2.8f, 0, 0))?.Name);
        Assert.Equal("box", Cast(new(2.8f, 0.9f, 0))?.Name);

        static (string Name, float Distance, Vector3 Normal)? Cast(Vector3 from, bool triggers = true, float length = 100) =>
            Physics.Cast(new Ray(from, Vector3.UnitZ), out var hit, length, triggers: triggers)
                ? (hit.Collider.Owner.Name, MathF.Round(hit.Distance, 3), Round(hit.Normal))
                : null;
    }

    private static Vector3 Round(Vector3 normal) => new(MathF.Round(normal.X, 3), MathF.Round(normal.Y, 3), MathF.Round(normal.Z, 3));

    private SceneObject Spawn(string name, bool isTrigger) =>
        Scenes.Spawn(new SceneObject(name) { Components = { new SphereCollider { IsTrigger = isTrigger }, new Teller(told) } });

    private static Collider Make(string shape) => shape switch
    {
        "box" => new BoxCollider { Size = new(2) },
        "capsule" => new CapsuleCollider { Length = 4, Radius = 1 },
        _ => new SphereCollider { Radius = 1 },
    };

    private sealed class Teller(List<string> told) : Component, ITriggerEnter, ITriggerLeave
    {
        public void OnTriggerEnter(Collider other) => told.Add($"{Owner.Name} enters {other.Owner.Name}");

        public void OnTriggerLeave(Collider other) => told.Add($"{Owner.Name} leaves {other.Owner.Name}");
    }
}
