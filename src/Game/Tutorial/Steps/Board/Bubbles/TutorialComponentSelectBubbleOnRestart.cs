namespace Nimbara.Tutorial;

/// <summary>Selects a bubble again.</summary>
public sealed class TutorialComponentSelectBubbleOnRestart : TutorialSelectionOnRestart
{
    protected override bool IsMeant(ItemController item) => item.IsBubble;
}
