namespace Nimbara.Game.Tests.Creatures;

public sealed class FlightTests
{
    private static readonly FlightPathModel square = new() { IsClosed = true, Points = [new(0, 0, 0), new(10, 0, 0), new(10, 0, 10), new(0, 0, 10)] };
    private static readonly FlightPathModel climb = new() { Points = [new(0, 0, 0), new(0, 5, 10), new(0, 10, 20)] };
    private static readonly FlightPathModel line = new() { Points = [new(0, 5, 0), new(0, 5, 10), new(0, 5, 20)] };

    [Theory]
    [InlineData(EndOfPathInstruction.Loop, 25, 5)]
    [InlineData(EndOfPathInstruction.Loop, -5, 15)]
    [InlineData(EndOfPathInstruction.Reverse, 25, 15)]
    [InlineData(EndOfPathInstruction.Reverse, -5, 5)]
    [InlineData(EndOfPathInstruction.Stop, 25, 20)]
    [InlineData(EndOfPathInstruction.Stop, -5, 0)]
    public void KnowsWhatComesPastTheEnd(EndOfPathInstruction instruction, double distance, float north) =>
        On(line, path => Assert.Equal(north, path.GetPointAtDistance(distance, instruction).Z, 0.05f));

    [Fact]
    public void KeepsItsPlaceAfterAWholeDay() => On(square, path =>
    {
        var rounds = 4000.0 * path.Length;
        for (var step = 0; step < 50; step++)
        {
            var distance = step * 0.003;
            var (early, late) = (path.GetPointAtDistance(distance, EndOfPathInstruction.Loop), path.GetPointAtDistance(rounds + distance, EndOfPathInstruction.Loop));
            Assert.Equal(0, Vector3.Distance(early, late), 0.002f);
        }
    });

    [Fact]
    public void FindsBackToWhereItIsNearest() => On(square, path =>
    {
        for (var distance = 1f; distance < path.Length; distance += 3)
            Assert.Equal(distance, path.GetClosestDistanceAlongPath(path.GetPointAtDistance(distance, EndOfPathInstruction.Loop)), 0.05f);
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LooksWhereItFlies(bool isReversed) => On(climb, path =>
    {
        var way = Vector3.Normalize(isReversed ? new(0, -1, -2) : new(0, 1, 2));
        var ahead = Vector3.Transform(Vector3.UnitZ, path.GetRotationAtDistance(7, EndOfPathInstruction.Loop, isReversed));
        Assert.Equal(0, Vector3.Distance(way, ahead), 0.01f);
    });

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, -5)]
    public void AGiantWithAPathOfItsOwnCatchesUpAfterAPause(bool isReversed, float way)
    {
        using var player = new HeadlessPlayer();
        var path = new FlightPath(line);
        var giant = new SceneObject("Giant") { Components = { new CreaturePathFollower { Path = path, CreatureAsset = "figures/jelly", Speed = 1, Reverse = isReversed } } };
        Scenes.Spawn(new SceneObject("Path") { Components = { path } });
        Scenes.Spawn(giant);
        player.Until(() => giant.Position.Z > 0);
        var start = giant.Position.Z;
        giant.Active = false;
        player.Pass(5);
        giant.Active = true;
        Assert.Equal(way, giant.Position.Z - start, 0.1f);
    }

    private static void On(FlightPathModel model, Action<FlightPath> look)
    {
        using var player = new HeadlessPlayer();
        var path = new FlightPath(model);
        Scenes.Spawn(new SceneObject("Path") { Components = { path } });
        look(path);
    }
}
