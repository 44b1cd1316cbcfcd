using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Makes the player open a creature's page of the field guide.</summary>
public sealed class TutorialComponentOpenCreatureEntry : TutorialComponent
{
    private const CreatureType CreatureEntryType = CreatureType.BUBBLEBACK;

    private static readonly Vector3 instructionOffset = new(0, -300, 0);

    private DexView? dexView;

    protected override void BeginTutorialStep() => Listening.Add<DexEntryOpenedEvent>(e => Report(e.EntryKey));

    protected override void EnterTutorialStep() => Run(PointOut());

    protected override void ExitTutorialStep()
    {
        if (dexView.Exists())
            dexView.EntriesScrollRect.Enabled = true;
        RemoveDarkening();
        HideFinger();
    }

    private IEnumerator PointOut()
    {
        yield return Wait.Seconds(0.5);
        dexView = Scenes.Get<DexView>();
        if (dexView is null)
        {
            Log.Info($"{TutorialController.LOG_TAG} Couldn't find dex view. Exit tutorial.");
            Complete();
            yield break;
        }

        if (dexView.CurrentEntry is { } open)
        {
            Report(open.EntryKey);
            yield break;
        }

        if (dexView.GetEntryViews().Find(static view => view.DexEntryData?.CreatureType == CreatureEntryType) is not { } entry)
            yield break;
        dexView.EntriesScrollRect.Enabled = false;
        Say(entry.Position + instructionOffset, entry);
        PointAt(entry);
        Darken(entry);
    }
}
