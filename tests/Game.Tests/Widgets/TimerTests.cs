namespace Nimbara.Game.Tests.Widgets;

public sealed class TimerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new() { Components = { new Canvas(), new SimulationTimeManager() } };
    private readonly Label text = new();
    private readonly ProgressRing ring = new();

    public TimerTests()
    {
        Scenes.Spawn(stage);
        SimulationTimeManager.SetTimeScale(1);
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void ACountdownKeepsTheGamesTimeAndEndsAtZero()
    {
        var timer = Place(new TimerUI { TimerText = text, TimerFill = ring });
        timer.Configure(TimeSpan.FromMinutes(10), TimeSpan.FromMinutes(2.5));
        Assert.Equal(("00:02:30", 0.75f), (text.Text, ring.Value));
        player.Pass(1.02);
        Assert.Equal("00:02:29", text.Text);
        SimulationTimeManager.SetTimeScale(2);
        player.Pass(60);
        Assert.InRange(TimeSpan.Parse(text.Text), TimeSpan.FromSeconds(28), TimeSpan.FromSeconds(30));
        SimulationTimeManager.ForceTimePassage(TimeSpan.FromMinutes(10));
        player.Frame();
        Assert.Equal(("00:00:00", 1), (text.Text, ring.Value));
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.6)]
    [InlineData(2.5)]
    public void NoStepMakesItRunSlowOrFast(double interval)
    {
        var timer = Place(new TimerUI { TimerText = text, UpdateInterval = TimeSpan.FromSeconds(interval) });
        timer.Configure(TimeSpan.FromHours(1));
        player.Pass(120);
        Assert.InRange(TimeSpan.Parse(text.Text), TimeSpan.FromMinutes(58), TimeSpan.FromMinutes(58).Add(TimeSpan.FromSeconds(3)));
    }

    [Fact]
    public void DaysAreReadOnlyWithAFormatThatHasThem()
    {
        var timer = Place(new TimerUI { TimerText = text });
        timer.Configure(new TimeSpan(26, 0, 0));
        Assert.Equal("02:00:00", text.Text);
        timer.Configure(TimeSpan.Zero, new TimeSpan(26, 0, 0), @"d\.hh\:mm");
        timer.Configure(new TimeSpan(27, 0, 0));
        Assert.Equal("1.03:00", text.Text);
    }

    [Fact]
    public void EveryHintIsSeenBeforeOneComesAgain()
    {
        Place(new RandomTextAfterTime(text, [new("A", 1, 1), new("B", 1, 1), new("C", 1, 1)]));
        var seen = new List<string>();
        for (var i = 0; i < 6; i++, player.Pass(1))
            seen.Add(text.PlainText);
        Assert.Equal(["A...", "B...", "C..."], seen[..3].Order());
        Assert.Equal(["A...", "B...", "C..."], seen[3..].Order());
    }

    [Fact]
    public void DotsComeOneByOneAndKeepTheTextInItsPlace()
    {
        Place(new RandomTextAfterTime(text, [new("Wait", 60, 60)]));
        var dots = new List<int>();
        for (var i = 0; i < 4; i++, player.Pass(0.5))
            dots.Add(text.VisibleCharacters - 4);
        Assert.Equal([1, 2, 3, 1], dots);
    }

    [Theory]
    [InlineData(3, 0, false, "Nuts 3/1", 1)]
    [InlineData(2, 3, true, "Nuts 67%", 0.6667f)]
    [InlineData(5, 4, false, "Nuts 5/4", 1)]
    [InlineData(-1, 4, false, "Nuts -1/4", -0.25f)]
    public void ABarTellsWhatItStandsFor(int progression, int max, bool usePercentage, string reads, float fill)
    {
        var bar = new ProgressionBarView { FillBar = ring, ProgressionText = text, UsePercentage = usePercentage, LabelPreffix = "Nuts ", IsAnimated = true };
        bar.SetUp(progression, max);
        Assert.Equal(reads, text.Text);
        Assert.Equal(fill, ring.Value, 0.0001f);
    }

    [Fact]
    public void AnAnimatedBarRunsToItsPlaceUnlessItIsSetUp()
    {
        var bar = new ProgressionBarView { FillBar = ring, ProgressionText = text, IsAnimated = true };
        bar.SetUp(1, 4);
        bar.AddProgresssion(3);
        player.Pass(0.1);
        Assert.InRange(ring.Value, 0.4f, 0.99f);
        Assert.False(bar.IsFull);
        bar.Clear();
        player.Pass(0.3);
        Assert.Equal((0, "0/0"), (ring.Value, text.Text));
        bar.SetupCompleteView("All there");
        Assert.Equal((true, "All there"), (bar.IsFull, text.Text));
    }

    private T Place<T>(T component) where T : Component
    {
        stage.AddChild(new Element { Components = { component } });
        return component;
    }
}
