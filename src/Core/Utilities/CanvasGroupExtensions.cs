namespace Trelvane.Util;

/// <summary>Turns the interaction with a group on and off, without changing how it looks.</summary>
public static class CanvasGroupExtensions
{
    public static void Show(this Group canvasGroup, float duration = 0) => Use(canvasGroup, true);

    public static void Hide(this Group canvasGroup, float duration = 0) => Use(canvasGroup, false);

    private static void Use(Group canvasGroup, bool usable) =>
        canvasGroup.Interactable = canvasGroup.BlocksTouches = usable;
}
