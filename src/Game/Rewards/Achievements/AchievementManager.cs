/*
 * Unlocks and locks achievements on events and saves the result. Initialize loads the collection,
 * subscribes, fills an empty state, and makes a controller for each achievement that is not
 * complete. When the requirements of a controller are met, its UnlockAchievementEvent comes back
 * to Unlock, which tells the game service, drops the controller and saves.
 */
namespace Nimbara.Achievements;

/// <summary>Notices what the player achieves, remembers it, and tells the platform's game service.</summary>
public sealed class AchievementManager : Component
{
    internal const string LOG_TAG = "<color=yellow>[AchievementManager]</color>";

    private readonly Subscriptions subscriptions = new();
    private readonly List<AchievementController> lockedAchievements = [];
    private AchievementCollection achievementModel = new();

    /// <summary>
    /// Looked up at each use. The GameStateManager must exist before Initialize runs, as the
    /// exclamation mark only silences the compiler.
    /// </summary>
    private static AchievementsState State => GameStateManager.Instance!.AchievementsState;

    /// <summary>Called once the story is there.</summary>
    public void Initialize()
    {
        if (!Assets.TryLoad<AchievementCollection>("progression/achievements", out var model))
        {
            Log.Warning($"{LOG_TAG} Unable to initialize achievements. Model not found.");
            return;
        }

        // Must be set before LockAll below, because SetAll builds the entries from it.
        achievementModel = model;
        subscriptions.Add<UnlockAchievementEvent>(e => Unlock(e.AchievementId ?? ""));
        subscriptions.Add<LockAchievementEvent>(e => Lock(e.AchievementId ?? ""));
        subscriptions.Add<UnlockAllAchievementsEvent>(_ => UnlockAll());
        subscriptions.Add<LockAllAchievementsEvent>(_ => LockAll());
        // An empty state gets an incomplete entry for each achievement, so that Lock can find them
        // by id.
        if (State.Achievements.Count == 0)
            LockAll();
        foreach (var achievement in model.Achievements)
        {
            // A missing entry counts as incomplete, so an achievement that the saved state does
            // not know yet still gets a controller.
            if (State.Achievements.GetValueOrDefault(achievement.AchievementId) is not { IsComplete: true })
                lockedAchievements.Add(new AchievementController(achievement));
        }

        Log.Info($"{LOG_TAG} Initialized [{lockedAchievements.Count}] achievements");
    }

    protected override void OnDestroyed()
    {
        subscriptions.End();
        lockedAchievements.ForEach(static achievement => achievement.UnBind());
    }

    private void Unlock(string id)
    {
        Log.Info($"{LOG_TAG} Completed [{id}] achievement");
        // An id that was already unlocked, or that is not in the collection, ends here, before the
        // service is told or the state is changed.
        if (lockedAchievements.Find(candidate => candidate.AchievementId == id) is not { } achievement)
        {
            Log.Warning($"{LOG_TAG} Unable to find achievement [{id}] in locked achievement list");
            return;
        }

        EventManager.TriggerEvent(new GameServiceUnlockAchievementEvent(achievement.Model.GameServiceIDReference));
        // Matters when the event did not come from the controller itself: its open requirements
        // would otherwise go on listening.
        achievement.UnBind();
        lockedAchievements.Remove(achievement);
        // Adds the entry if the state has none for this id, and replaces it otherwise.
        State.Achievements[id] = new AchievementState { AchievementId = id, IsComplete = true };
        _ = State.Save();
    }

    private static void Lock(string id)
    {
        Log.Info($"{LOG_TAG} Lock [{id}] achievement");
        if (!State.Achievements.TryGetValue(id, out var achievement))
        {
            Log.Warning($"{LOG_TAG} Unable to find achievement [{id}] in state");
            return;
        }

        achievement.IsComplete = false;
        _ = State.Save();
    }

    private void UnlockAll()
    {
        Log.Info($"{LOG_TAG} Unlock all achievements");
        // Each achievement is reported to the service, including those that are already complete.
        foreach (var achievement in achievementModel.Achievements)
            EventManager.TriggerEvent(new GameServiceUnlockAchievementEvent(achievement.GameServiceIDReference));
        SetAll(isComplete: true);
    }

    private void LockAll()
    {
        Log.Info($"{LOG_TAG} Lock all achievements");
        SetAll(isComplete: false);
    }

    private void SetAll(bool isComplete)
    {
        // The whole dictionary is replaced, so entries for ids outside the collection are dropped.
        // Two achievements with the same id would make ToDictionary throw.
        State.Achievements = achievementModel.Achievements.ToDictionary(
            static achievement => achievement.AchievementId,
            achievement => new AchievementState { AchievementId = achievement.AchievementId, IsComplete = isComplete });
        _ = State.Save();
    }
}
