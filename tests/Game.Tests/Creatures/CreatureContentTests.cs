namespace Nimbara.Game.Tests;

public sealed class CreatureContentTests
{
    [Fact]
    public void EveryGiantCanBeMet()
    {
        using var player = new HeadlessPlayer();
        Assert.Empty(CreatureContentRules.FindFaults(CreatureModelCollection.Load(), FlightPlan.Load()));
    }
}
