namespace Nimbara.Game.Tests.Drone;

public sealed class ResearchContentTests : ContentTests
{
    [Fact]
    public void EveryFlightCanBePlayedAndPays() => Assert.Empty(ResearchContentRules.FindFaults(CreatureModelCollection.Load(), Trees));
}
