namespace Nimbara.Game.Tests.Widgets;

public sealed class TweenComponentTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Shape shape = new() { Color = Color.White.At(0.5f) };
    private readonly Element target;
    private readonly List<string> told = [];

    public TweenComponentTests() =>
        target = (Element)Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { new Element { Components = { shape } } } }).Children[0];

    public void Dispose() => player.Dispose();

    private ActionList Tells(string what) => [() => told.Add(what)];

    [Fact]
    public void AMoveGoesOnFromWhereItEndedOrWasInterrupted()
    {
        var move = target.Add(new TweenMove { OffsetToMove = new(30, 50), MoveYOnly = true, Duration = 1, OnDeactivated = Tells("off"), OnCompleted = Tells("done") });
        move.Activate();
        player.Pass(1.1);
        move.Activate();
        player.Pass(0.5);
        Assert.Equal(75, target.LocalPosition.Y, 1f);
        move.Activate();
        player.Pass(1.1);
        Assert.Equal(125, target.LocalPosition.Y, 1f);
        Assert.Equal(0, target.LocalPosition.X);
        Assert.Equal(["done", "off", "done"], told);

        move.Deactivate();
        move.RevertToOriginalState();
        Assert.Equal((Vector3.Zero, 3), (target.LocalPosition, told.Count));
    }

    [Fact]
    public void AFadeBeginsAfterItsDelayAndLeavesNoTrace()
    {
        var fade = new TweenFade(shape)
        {
            ActivateOnEnable = true, DeactivateOnDisable = true, RevertToOriginalStateOnDeactivated = true,
            StartValue = 1, EndValue = 0, Duration = 0.5f, DelayBeforeStart = 1, AlsoDelayBetweenLoops = true, Loop = true, LoopType = LoopKind.Restart,
            OnActivated = Tells("on"), OnDeactivated = Tells("off"), OnCompleted = Tells("done"),
        };
        target.Add(fade);
        player.Pass(0.9);
        Assert.Equal(1, shape.Color.A);
        player.Pass(0.35);
        Assert.Equal(0.5f, shape.Color.A, 0.05f);
        player.Pass(0.5);
        Assert.Equal(1, shape.Color.A);
        fade.Activate();
        target.Active = false;
        Assert.Equal(["on", "on", "off"], told);
        Assert.Equal(0.5f, shape.Color.A);
    }

    [Fact]
    public void AColourRunsToItsEndAndBack()
    {
        target.Add(new TweenColor(shape) { StartColor = Color.Black, EndColor = Color.White, Duration = 1, ActivateOnStart = true, RevertToOriginalStateOnCompleted = true });
        player.Pass(0.5);
        Assert.Equal(0.5f, shape.Color.R, 0.05f);
        player.Pass(0.6);
        Assert.Equal(Color.White.At(0.5f), shape.Color);
    }

    [Fact]
    public void ANumberIsToldOnItsWay()
    {
        var numbers = new List<float>();
        var count = new TweenFloat { StartValue = 10, EndValue = 20, Duration = 0.5f, ActivateOnStart = true, OnStart = Tells("start"), OnCompleted = Tells("done") };
        count.OnUpdated += numbers.Add;
        target.Add(count);
        player.Pass(0.6);
        Assert.Equal(["start", "done"], told);
        Assert.Equal(20, numbers[^1]);
        Assert.Equal(numbers.Order(), numbers);
    }
}
