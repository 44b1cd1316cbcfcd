/*
 * Turns one requirement into a subscription to the game event that can meet it, and raises
 * OnComplete when the event matches. Other requirement types subscribe to nothing and so do not
 * complete.
 */
namespace Nimbara.Achievements;

/// <summary>Waits for one thing that an achievement asks for.</summary>
public sealed class AchievementRequirementHandler
{
    private readonly Subscriptions subscriptions = new();

    public AchievementRequirementHandler(AchievementRequirement requirement)
    {
        // The texts must match exactly, case included; a creature is compared by the ToString text
        // of its type.
        if (requirement.Type == AchievementType.CHAPTER_COMPLETE)
            subscriptions.Add<CoreCompleteChapterEvent>(e => CompleteIf(e.ChapterId == requirement.StringValue));
        else if (requirement.Type == AchievementType.CREATURE_UNLOCK)
            subscriptions.Add<CreatureUnlockEndsEvent>(e => CompleteIf(e.CreatureType.ToString() == requirement.StringValue));
    }

    public event Action? OnComplete;

    public void UnBind() => subscriptions.End();

    /// <summary>
    /// Raises OnComplete at each match, until UnBind is called.
    /// </summary>
    private void CompleteIf(bool isMet)
    {
        if (isMet)
            OnComplete?.Invoke();
    }
}
