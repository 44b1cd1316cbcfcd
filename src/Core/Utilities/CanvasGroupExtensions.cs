namespace Trelvane.Util;

/// <summary>Switches whether the player can use a part of the screen. How it looks is left to others.</summary>
public static class CanvasGroupExtensions
{
    public static void Show(this Group canvasGroup, float duration = 0) => Use(canvasGroup, true);

    public static void Hide(this Group canvasGroup, float duration = 0) => Use(canvasGroup, false);

    private static void Use(Group canvasGroup, bool usable) =>
        canvasGroup.Interactable = canvasGroup.BlocksTouches = usable;
}
