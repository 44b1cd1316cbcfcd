using Nimbara.Game.Tests.Drone;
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

    /// <summary>The next lesson does not darken what a newcomer has just made, or the first coins that fly.</summary>
    [Fact]
    public void FirstSuccessesAreSeen()
    {
        using var newcomer = new Newcomer();
        newcomer.Until(static () => Newcomer.Progress.IsTutorialStepInProgress(MERGE_SEQUENCE, TutorialStepType.CLAIM_TASK_REWARD));
        WaitForTheNextLesson(newcomer.Player);
        newcomer.Learn(MERGE_SEQUENCE);
        WaitForTheNextLesson(newcomer.Player);

        static void WaitForTheNextLesson(HeadlessPlayer player)
        {
            var view = Scenes.Get<TutorialView>()!;
            player.Pass(0.2);
            Assert.False(view.IsTeaching);
            player.Until(() => view is { IsTeaching: true, Darkness.Active: true });
        }
    }

    /// <summary>Whenever the program is closed, the next start leads on, and nothing that was learned is taught again.</summary>
    [Fact]
    public void TheTutorialGoesOnAfterEveryClosing()
    {
        var options = new HeadlessOptions { DataFolder = Directory.CreateTempSubdirectory("nimbara-").FullName };
        try
        {
            var isOver = false;
            for (var sitting = 0; !isOver; sitting++)
            {
                Assert.True(sitting < 30);
                using var newcomer = new Newcomer(options);
                var learned = Learned();
                newcomer.Until(() => newcomer.Steps.Count > 2 || Newcomer.Progress.IsCompleted(CHEST_SEQUENCE), 300);
                Assert.DoesNotContain(newcomer.Steps, step => learned.Contains(step.Split(':')[0]));
                isOver = Newcomer.Progress.IsCompleted(CHEST_SEQUENCE);
                // Before the first order is handed in, a game that is closed begins anew.
                if (Newcomer.Progress.IsInProgress(MERGE_SEQUENCE))
                    newcomer.Learn(MERGE_SEQUENCE);
                newcomer.Player.Close();
            }
        }
        finally
        {
            Directory.Delete(options.DataFolder!, recursive: true);
        }

        static List<string> Learned() => [.. Newcomer.Progress.Sequences.Where(static sequence => sequence.Completed).Select(static sequence => sequence.SequenceID.ToString())];
    }

    /// <summary>What comes later is learned when it first matters.</summary>
    [Fact]
    public void EveryOtherLessonWaitsForItsMoment()
    {
        using var newcomer = new Newcomer();
        newcomer.Learn(MERGE_SEQUENCE);
        Newcomer.Know(MISSION_SEQUENCE, CHEST_SEQUENCE, SHOP_SEQUENCE, CREATURE_UNLOCK_SEQUENCE, CREATURE_RESEARCH_SEQUENCE, FIELD_GUIDE_SEQUENCE, TETHER_SEQUENCE, WELLNESS_MAKE_GENERATOR_SEQUENCE);
        EventManager.TriggerEvent(new TutorialCompleteTutorialSequenceEvent(REINFORCE_MERGE_SEQUENCE));
        Assert.True(Newcomer.Progress.IsInProgress(LEADERBOARD_SEQUENCE));

        DroneGame.State.SetCreatureUnlockStatus(CreatureType.BUBBLEBACK, CreatureVisibilityState.UNLOCKED);
        foreach (var upgrade in Enum.GetValues<UpgradeId>())
            GameStateManager.Instance!.RewardsState.UnlockUpgrade(upgrade);

        newcomer.Put("toolbox_3", 2);
        newcomer.Learn(GENERATOR_UPGRADE_SEQUENCE);
        newcomer.Put("wellies_4", 2);
        newcomer.Learn(WELLNESS_GAME_SEQUENCE, 300);

        newcomer.Player.Phone.Permissions.Decide(Permissions.Camera, PermissionAnswer.Granted);
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.AR));
        newcomer.Player.Pass(3);
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        newcomer.Learn(CREATURE_DISCOVERY_SEQUENCE);

        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MERGE));
        newcomer.Put("beacon_1", 80);
        EventManager.TriggerEvent(new MergeGridFullEvent());
        newcomer.Learn(STORAGE_SEQUENCE);

        EventManager.TriggerEvent(new OpenLeaderboardEvent(LeaderboardId.END_GAME));
        newcomer.Learn(LEADERBOARD_SEQUENCE);
    }
}
