/*
 * Tracks the requirements of one achievement that are still open. The constructor makes a handler
 * for each, and Complete drops a handler when it reports. Once none is left, an
 * UnlockAchievementEvent asks AchievementManager to do the unlocking.
 */
namespace Nimbara.Achievements;

/// <summary>An achievement that the player does not have yet.</summary>
public sealed class AchievementController
{
    private readonly List<AchievementRequirementHandler> incompleteRequirements = [];

    public AchievementController(Achievement model)
    {
        Model = model;
        Log.Info($"{AchievementManager.LOG_TAG} Initialize pending achievement {AchievementId}");
        foreach (var requirement in model.Requirements)
        {
            var handler = new AchievementRequirementHandler(requirement);
            handler.OnComplete += () => Complete(handler);
            incompleteRequirements.Add(handler);
        }
    }

    public Achievement Model { get; }

    public string AchievementId => Model.AchievementId;

    /// <summary>Ends its subscriptions.</summary>
    public void UnBind() => incompleteRequirements.ForEach(static requirement => requirement.UnBind());

    private void Complete(AchievementRequirementHandler requirement)
    {
        Log.Info($"{AchievementManager.LOG_TAG} requirement complete {AchievementId}");
        // Unbound first, so that the same requirement cannot report twice.
        requirement.UnBind();
        incompleteRequirements.Remove(requirement);
        // Tested only after a removal, so an achievement without requirements is not unlocked from
        // here.
        if (incompleteRequirements.Count == 0)
            EventManager.TriggerEvent(new UnlockAchievementEvent(AchievementId));
    }
}
