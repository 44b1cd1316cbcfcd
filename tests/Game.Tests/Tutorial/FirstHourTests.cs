using static Nimbara.Tutorial.TutorialSequenceID;

namespace Nimbara.Game.Tests.Tutorials;

public sealed class FirstHourTests
{
    /// <summary>From an empty data folder to the first flights, with nothing but what the tutorial shows. Nothing is taught twice.</summary>
    [Fact]
    public void ANewcomerLearnsTheGame()
    {
        using var newcomer = new Newcomer();
        foreach (var lesson in (TutorialSequenceID[])
            [MERGE_SEQUENCE, REINFORCE_MERGE_SEQUENCE, MISSION_SEQUENCE, CHEST_SEQUENCE, SHOP_SEQUENCE, CREATURE_UNLOCK_SEQUENCE, CREATURE_RESEARCH_SEQUENCE, FIELD_GUIDE_SEQUENCE, TETHER_SEQUENCE])
            newcomer.Learn(lesson, 600);
        Assert.Equal(newcomer.Steps.Distinct(), newcomer.Steps);
    }
}
