namespace Nimbara.Game.Tests.Creatures;

public sealed class CreaturesStateTests : IDisposable
{
    private const CreatureType Species = CreatureType.ORCA;

    private readonly HeadlessPlayer player = new();
    private readonly CreaturesState state = new();
    private int saves;

    public CreaturesStateTests() => state.OnSave += () => saves++;

    public void Dispose() => player.Dispose();

    [Fact]
    public void RemembersWhenASpeciesWasDiscovered()
    {
        state.SetCreatureUnlockStatus(Species, CreatureVisibilityState.DISCOVERED);
        var discovered = Clock.Now;
        player.Pass(100);
        state.SetCreatureUnlockStatus(Species, CreatureVisibilityState.UNLOCKED);

        Assert.Equal(discovered, state.GetCreatureDiscoveredTimestamp(Species));
        Assert.True(state.IsCreatureUnlocked(Species) && state.IsCreatureEnabled(Species));
    }

    [Fact]
    public void KnowsTheDayOfASpeciesThatWasNeverAnAnomaly()
    {
        state.SetCreatureUnlockStatus(Species, CreatureVisibilityState.UNLOCKED);
        Assert.Equal(Clock.Now, state.GetCreatureDiscoveredTimestamp(Species));
    }

    [Fact]
    public void SavesWhatChangesAndNothingElse()
    {
        state.GetCreatureVisibilityState(Species);
        Assert.Equal(0, saves);
        state.SetCreatureResearchScore(Species, 12);
        state.SetCreatureResearchScore(Species, 12);
        Assert.Equal(1, saves);
    }

    [Fact]
    public void SavesAlsoWhenAListenerFails()
    {
        state.OnSave += static () => throw new InvalidOperationException("A photo is broken.");
        state.SetCreatureResearchScore(Species, 12);
        Assert.Contains(player.LogLines, static line => line.Text.Contains("A photo is broken."));
        // Saving still fails, because this test has no store.
        Assert.Contains("There is no store", Assert.ThrowsAny<Exception>(() => state.Save().GetAwaiter().GetResult()).Message);
    }

    [Fact]
    public void KeepsOneRecordOfHealthForEachCreature()
    {
        var creature = new CreatureGUID(7, Species, 1);
        state.UpdateWellnessState(creature, Clock.UtcNow, new CreatureHealth(2, 0, true));
        state.UpdateWellnessState(creature, Clock.UtcNow, new CreatureHealth(6));
        Assert.Equal(6, Assert.Single(state.CreatureWellness).CreatureHealth!.Health);
    }

    [Fact]
    public void UnlocksATraitOnce()
    {
        Assert.False(state.UnlockCreatureTrait(Species, "orca_trait_01"));
        state.GetCreatureVisibilityState(Species);
        Assert.True(state.UnlockCreatureTrait(Species, "orca_trait_01"));
        Assert.False(state.UnlockCreatureTrait(Species, "orca_trait_01"));
    }
}
