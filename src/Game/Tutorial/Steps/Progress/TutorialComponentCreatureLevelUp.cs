namespace Nimbara.Tutorial;

/// <summary>Ends its step when the player has found out something about a creature.</summary>
public sealed class TutorialComponentCreatureLevelUp : TutorialComponent
{
    protected override void BeginTutorialStep() => Listening.Add<CreatureLevelUpEvent>(_ => Complete());
}
