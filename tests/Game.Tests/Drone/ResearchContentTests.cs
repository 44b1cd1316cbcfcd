namespace Nimbara.Game.Tests.Drone;

public sealed class ResearchContentTests
{
    [Fact]
    public void EveryFlightCanBePlayedAndPays()
    {
        using var player = new HeadlessPlayer();
        Assert.Empty(ResearchContentRules.FindFaults(CreatureModelCollection.Load(), MergeContent.Load().MergeGridModel.MergeTreeModelList));
    }
}
