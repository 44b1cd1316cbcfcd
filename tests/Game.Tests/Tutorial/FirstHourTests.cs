using static Nimbara.Tutorial.TutorialSequenceID;

namespace Nimbara.Game.Tests.Tutorials;

public sealed class FirstHourTests
{
    /// <summary>From an empty data folder to the first chest, with nothing but what the tutorial shows.</summary>
    [Fact]
    public void ANewcomerLearnsTheBoard()
    {
        using var newcomer = new Newcomer();
        newcomer.Learn(MERGE_SEQUENCE);
        newcomer.Learn(REINFORCE_MERGE_SEQUENCE);
        newcomer.Learn(MISSION_SEQUENCE);
        newcomer.Learn(CHEST_SEQUENCE);
        Assert.Equal(newcomer.Steps.Distinct(), newcomer.Steps);
    }
}
