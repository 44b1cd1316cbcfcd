namespace Nimbara.Game.Tests.Creatures;

public sealed class DailyDrawTests
{
    [Fact]
    public void DrawsTheSameCreaturesForEverybody()
    {
        const ulong cell = 5523034815433015296;
        var (draw, date) = (new DailyDraw(cell), new DateTime(2025, 3, 14));

        Assert.Equal(2, draw.Count(2, 4));
        Assert.Equal([11072, 10625], Enumerable.Range(0, 2).Select(number => draw.SeedOf(number, date)));
        Assert.Equal([2, 5], Enumerable.Range(0, 2).Select(number => draw.SeedOf(number, date) % 6));
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(4, 4)]
    public void TakesLimitsThatStandTheWrongWayRound(int least, int most) => Assert.Equal(most, new DailyDraw(123456).Count(least, most));

    [Fact]
    public void DrawsTheSameNumbersFromASeed()
    {
        Assert.Equal(1559595546, new SubtractiveRandom(0).Step());
        Assert.Equal(72, new SubtractiveRandom(0).Next(100));

        var random = new SubtractiveRandom(11072);
        Assert.Equal([1, 54, 4], [random.Next(0, 101), random.Next(100), random.Next(1, 5)]);
    }
}
