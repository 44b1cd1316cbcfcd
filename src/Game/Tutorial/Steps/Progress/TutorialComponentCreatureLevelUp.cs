namespace Nimbara.Tutorial;

/// <summary>Ends its step when a creature has reached a new research level.</summary>
public sealed class TutorialComponentCreatureLevelUp : TutorialComponent
{
    protected override void BeginTutorialStep() => Listening.Add<CreatureLevelUpEvent>(_ => Complete());
}
