namespace Nimbara.Game.Tests.Rewards;

public sealed class AchievementTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    public void Dispose() => game.Dispose();

    private static bool IsComplete(string id) => GameStateManager.Instance!.AchievementsState.Achievements[id].IsComplete;

    [Fact]
    public void WhatThePlayerAchievesIsRememberedAndShownOnce()
    {
        game.Player.Pass(1);
        EventManager.TriggerEvent(new CreatureUnlockEndsEvent(CreatureType.JELLY));
        EventManager.TriggerEvent(new CreatureUnlockEndsEvent(CreatureType.JELLY));
        Assert.True(IsComplete("met_jelly") && !IsComplete("met_orca") && !IsComplete("ch01_complete"));

        game.Player.Pass(1.2);
        Assert.True(game.Player.Sees("Left the Light On"));
        Assert.Equal(["met_jelly"], GamesPlatform.UnlockedAchievements);
        game.Player.Pass(6);
        Assert.False(game.Player.Sees("Left the Light On"));
    }

    [Fact]
    public void EveryAchievementHasABadge() => Assert.All(
        Definitions.Read<AchievementCollection>("progression/achievements").Achievements, achievement => Assert.True(Assets.Has<Sprite>($"badges/{achievement.AchievementId}")));
}
