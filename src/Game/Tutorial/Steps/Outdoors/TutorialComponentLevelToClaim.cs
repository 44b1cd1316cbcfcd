using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Ends its step when no page of the field guide has a present for the player any more.</summary>
public sealed class TutorialComponentLevelToClaim : TutorialComponent
{
    protected override void BeginTutorialStep() => Run(Watch());

    private IEnumerator Watch()
    {
        do
            yield return Wait.Seconds(1);
        while (Scenes.Get<DexView>() is not { } guide || guide.GetEntryViews().Exists(static view => view.DexEntryData is { HasLevelUpToClaim: true }));
        Complete();
    }
}
