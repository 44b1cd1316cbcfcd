namespace Nimbara.Game.Tests.Merge;

public sealed class OperationTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public OperationTests()
    {
        Scenes.Spawn(new SceneObject { Components = { new SimulationTimeManager() } });
        SimulationTimeManager.SetTimeScale(1);
        OperationScheduler.Initialize();
    }

    public void Dispose()
    {
        OperationScheduler.Deinitialize();
        player.Dispose();
    }

    [Fact]
    public void CatchesUpWithEveryMissedPeriodAndKeepsTheRhythm()
    {
        var now = SimulationTime.Time;
        var refill = new Operation("refill", now.AddMinutes(-45), TimeSpan.FromMinutes(10), recurring: true);
        var completions = 0;
        refill.OnComplete += () => completions++;

        OperationScheduler.UpdateSchedule(now);

        Assert.Equal(4, completions);
        Assert.Equal(now.AddMinutes(5), refill.EndTime);
    }

    /// <summary>A time beyond the calendar would end the start of the game, each time.</summary>
    [Theory]
    [InlineData(long.MaxValue)]
    [InlineData(-1)]
    public void ADamagedOperationNeverBegan(long duration)
    {
        var state = new OperationState(new V1.OperationSaveData { Id = "refill", StartTime = SimulationTime.Time, Duration = duration, Recurring = true });

        Assert.False(state.IsValid);
        Assert.Equal(TimeSpan.Zero, new Operation(state).Duration);
    }

    [Fact]
    public void CompletesByEndTimeAndThenByAge()
    {
        var order = new List<string>();
        foreach (var (id, seconds) in new[] { ("late", 20), ("first", 10), ("second", 10), ("future", 21) })
            new Operation(id, SimulationTime.Time, TimeSpan.FromSeconds(seconds), recurring: false).OnComplete += () => order.Add(id);

        OperationScheduler.UpdateSchedule(SimulationTime.Time.AddSeconds(20));

        Assert.Equal(["first", "second", "late"], order);
    }

    [Fact]
    public void ACallbackMayBeginANewPeriodOrEndAll()
    {
        var restarted = new Operation("restarted", SimulationTime.Time.AddHours(-1), TimeSpan.FromMinutes(1), recurring: true);
        restarted.OnComplete += restarted.ResetTimer;
        var ended = new Operation("ended", SimulationTime.Time.AddHours(-1), TimeSpan.FromMinutes(1), recurring: true);
        ended.OnComplete += ended.Destroy;

        OperationScheduler.UpdateSchedule();

        Assert.Equal([restarted], OperationScheduler.Schedule);
        Assert.Equal(SimulationTime.Time.AddMinutes(1), restarted.EndTime);
    }

    [Fact]
    public void WithoutALengthItEndsOnceAndSaysSo()
    {
        _ = new Operation("endless", SimulationTime.Time, TimeSpan.Zero, recurring: true);
        OperationScheduler.UpdateSchedule();
        Assert.Empty(OperationScheduler.Schedule!);
        Assert.Contains(player.LogLines, line => line.Level == LogLevel.Warning && line.Text.Contains("endless"));
    }

    [Fact]
    public void ForcedTimePassesWithTheNextFrame()
    {
        var before = SimulationTime.Time;
        SimulationTimeManager.ForceTimePassage(TimeSpan.FromMinutes(1));
        SimulationTimeManager.ForceTimePassage(TimeSpan.FromMinutes(1));
        Assert.Equal(before, SimulationTime.Time);
        player.Frame();
        Assert.Equal(120, SimulationTime.deltaTime, 0.1);
        player.Frame();
        Assert.True(SimulationTime.deltaTime < 1);
    }

    [Fact]
    public void GoesOnWhenThePlayersClockIsSetBack()
    {
        var refill = new Operation("refill", SimulationTime.Time, TimeSpan.FromMinutes(1), recurring: false);
        player.SkipTo(new DateTimeOffset(Clock.UtcNow.AddDays(-1)));
        player.Pass(61);
        Assert.True(refill.IsComplete);
    }

    [Fact]
    public void BeginsNowWhenItWasSavedByAClockThatWasAhead()
    {
        var saved = new OperationState("refill", SimulationTime.Time.AddYears(1), TimeSpan.FromMinutes(10).Ticks, recurring: true);
        Assert.Equal(SimulationTime.Time.AddMinutes(10), new Operation(saved).EndTime);
    }

    [Theory]
    [InlineData(5, 50, 2)]
    [InlineData(7, 50, 4)]
    [InlineData(10, 0, 1)]
    [InlineData(10, -80, 1)]
    [InlineData(10, 100, 10)]
    [InlineData(10, 3700, 10)]
    public void TheShareThatIsLeftSetsThePrice(int fullPrice, double remaining, int price) =>
        Assert.Equal(price, Operation.PremiumCost(fullPrice, remaining, 100));

    [Theory]
    [InlineData(1.0, 0)]
    [InlineData(1.1, 1)]
    [InlineData(2.9, 2)]
    public void CountsWholePeriods(double periods, float cycles)
    {
        var length = TimeSpan.FromMinutes(10);
        var state = new OperationState("refill", SimulationTime.Time - length * periods, length.Ticks, recurring: true);
        Assert.Equal(cycles, OperationScheduler.CyclesSinceStartTime(state));
    }
}
