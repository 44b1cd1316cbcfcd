namespace Nimbara.Game.Tests.Core;

public sealed class WeightedListTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("1 1 1", "33 33 34")]
    [InlineData("1 1 1 1 1 1 1 1", "12 12 12 12 12 12 12 16")]
    [InlineData("1 199", "0 100")]
    [InlineData("1 2", "33 67")]
    [InlineData("1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1", "5 5 5 5 5 5 5 5 6 6 6 6 6 6 6 6 6 6")]
    [InlineData("0 0", "0 0")]
    public void DisplayOddsAreWholeAndAddUp(string weights, string odds)
    {
        var list = new WeightedList<int>();
        foreach (var weight in weights.Split(' '))
            list.Add(list.Count, int.Parse(weight));

        Assert.Equal(odds, string.Join(' ', list.GetRewardDisplayDict().OrderBy(entry => entry.Key).Select(entry => entry.Value)));
    }

    [Fact]
    public void AnElementThatStandsThereTwiceShowsItsWholeChance()
    {
        var list = new WeightedList<string>(["boot", "nut", "boot"], 1);
        list.Add("wick", 1);

        Assert.Equal(new Dictionary<string, int> { ["boot"] = 50, ["nut"] = 25, ["wick"] = 25 }, list.GetRewardDisplayDict());
        Assert.Equal(25, list.GetDropChanceForEntry("boot"));
        Assert.Equal(0, list.GetDropChanceForEntry("kite"));
    }

    [Fact]
    public void DrawsInProportionAndNeverWithoutWeight()
    {
        var list = new WeightedList<string>();
        list.Add("never", 0);
        list.Add("often", 30);
        list.Add("seldom", 10);

        var drawn = Enumerable.Range(0, 4000).CountBy(_ => list.GetRandom()!).ToDictionary();

        Assert.Equal(2, drawn.Count);
        Assert.InRange(drawn["often"], 2850, 3150);
        list.ResetWeights(0);
        Assert.Null(list.GetRandom());
        Assert.Null(new WeightedList<string>().GetRandom());
    }

    [Fact]
    public void WeightsAreMergedReplacedAndChanged()
    {
        var list = new WeightedList<Vector2>([new(0, 1), new(0, 1), new(2, 3)], 5);
        list.AddRange(new WeightedList<Vector2>([new(0, 1), new(4, 5)], 7));
        Assert.Equal([12, 5, 5, 7], list.GetWeights());

        list.Add(new(0, 1), 3, overwriteExisting: true);
        Assert.Equal([5, 7, 3], list.GetWeights());
        Assert.Equal(15, list.AccumulatedWeight);

        list.UpdateEntry(new(0, 1), -2, allowZeroWeight: false);
        list.UpdateEntry(new(0, 1), +5, allowZeroWeight: false);
        Assert.Equal([5, 7, 1], list.GetWeights());
        list.UpdateEntry(new(0, 1), -1, allowZeroWeight: true);
        Assert.Equal([5, 7, 0], list.GetWeights());
    }

    [Fact]
    public void IsAuthoredByItsEntriesAlone()
    {
        var list = Definitions.Parse<WeightedList<string>>(
            """{ "List": [{ "Object": "nut", "Weight": 3 }, { "Object": "boot", "Weight": 1 }] }""", "odds.json");

        Assert.Equal(4, list.AccumulatedWeight);
        Assert.Equal(75, list.GetDropChanceForEntry("nut"));
    }
}
