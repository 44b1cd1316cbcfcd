namespace Nimbara.Game.Tests.Creatures;

public sealed class CreatureContentTests : ContentTests
{
    [Fact]
    public void SaysWhatANewcomerLacks()
    {
        var newcomer = new CreatureModel { Enabled = true, CreatureAsset = "figures/soup", DisplayName = "Soup", Description = "Soup!" };

        var faults = CreatureContentRules.FindFaults(new CreatureModelCollection { List = { newcomer } }, FlightPlan.Load(), []).ToList();

        Assert.All(
            [
                "species: ACORN is there 0 times.", "species, UNKNOWN: there is no figure \"figures/soup\".", "species, UNKNOWN: it has no portrait.",
                "species, UNKNOWN: it has no voice.", "species, UNKNOWN: no mission, level or objective gives it.", "flights: UNKNOWN never flies.",
            ],
            expected => Assert.Contains(expected, faults));
    }

    [Fact]
    public void EveryTargetOfADroneIsAPlaceOnTheFigure() => Faults.None(
        from species in CreatureModelCollection.Load().List
        let figure = Assets.TryLoad<Figure>(species.CreatureAsset, out var found) ? found : null
        let appearance = Assets.TryLoad<CreatureAppearance>(species.CreatureAsset, out var look) ? look : null
        from target in appearance.Targets!
        where !figure.Places.ContainsKey(target.Name)
        select $"{species.CreatureID} has no {target.Name}.");
}
