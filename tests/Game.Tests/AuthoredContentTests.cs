namespace Nimbara.Game.Tests;

public sealed class AuthoredContentTests : ContentTests
{
    [Fact]
    public void NothingThatIsAuthoredStopsAPlayer() => Faults.None(AuthoredContent.Load().FindFaults());

    [Fact]
    public void SaysWhichPlacesOnTheMapWouldWaitForEver()
    {
        var places = new TetherDistributionModel { tetherDistributions = new([new(TetherType.Tech, "A Bench"), new(TetherType.Harvest, "A Hook"), new(TetherType.Rare, "A Hat")], 1) };
        var rewards = new[] { "tech_relay", "soup" }.Select(static id => new Reward(RewardType.TETHER, 1, id)).ToArray();

        Assert.Equal(
        [
            "tether-items: there is no \"soup\", which is given.",
            "tether-places, Harvest: these places wait for ever, because nothing for them is given.",
            "tether-places, Rare: these places wait for ever, because nothing for them is given.",
        ], TetherContentRules.FindFaults(places, TetherItemList.Load(), rewards));
    }
}
