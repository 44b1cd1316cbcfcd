namespace Nimbara.Game.Tests.Creatures;

public sealed class CreatureLevelsTests
{
    private static readonly CreatureLevels levels = new() { Levels = { new(1, 10), new(2, 30), new(3, 60) } };

    [Theory]
    [InlineData(0, 0, 0, 10)]
    [InlineData(9, 0, 9, 10)]
    [InlineData(10, 1, 0, 20)]
    [InlineData(59, 2, 29, 30)]
    public void TellsLevelAndProgress(int score, int level, int gained, int needed)
    {
        Assert.Equal(level, levels.GetLevelFromResearchScore(score));
        Assert.Equal((gained, needed), levels.GetResearchScoreValuesForProgressBar(score, out var isAtMaxLevel));
        Assert.False(isAtMaxLevel);
    }

    [Fact]
    public void KnowsNothingAboveTheLastLevel()
    {
        Assert.Equal(3, levels.GetLevelFromResearchScore(1000));
        levels.GetResearchScoreValuesForProgressBar(60, out var isAtMaxLevel);
        Assert.True(isAtMaxLevel);
        Assert.Equal(0, new CreatureLevels().GetLevelFromResearchScore(50));
    }
}
