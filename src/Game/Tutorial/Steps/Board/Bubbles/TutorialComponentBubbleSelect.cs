namespace Nimbara.Tutorial;

/// <summary>Makes the player look at a bubble.</summary>
public sealed class TutorialComponentBubbleSelect : TutorialItemSelection
{
    protected override float DelayBeforePointing => 0.5f;

    protected override bool IsMeant(ItemController item) => item.IsBubble;
}
