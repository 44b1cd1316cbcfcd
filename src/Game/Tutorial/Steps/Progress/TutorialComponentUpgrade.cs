namespace Nimbara.Tutorial;

/// <summary>Ends its step when an upgrade is unlocked.</summary>
public sealed class TutorialComponentUpgrade : TutorialComponent
{
    public UpgradeId ListeningID { get; init; }

    protected override void BeginTutorialStep() => Listening.Add<UnlockUpgradeEvent>(e =>
    {
        if (e.UpgradeId == ListeningID)
            Complete();
    });
}
