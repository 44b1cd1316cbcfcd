namespace Nimbara.UI;

/// <summary>
/// Reacts to Escape while its object is active, like the back button of a phone. If there are several, only the
/// topmost one reacts, and the latest of those on the same canvas. What a touch could not reach does not react either.
/// </summary>
public sealed class BackKey(Action pressed) : Component
{
    private static long last;

    private long turn;

    protected override void OnEnabled() => turn = ++last;

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.Escape) && Scenes.GetAll<BackKey>().MaxBy(static key => (LayerOf(key.Owner), key.turn)) == this && Keys.Take(Key.Escape)
            && !IsCovered)
            pressed();
    }

    private bool IsCovered => Canvas.HitAll(Canvas.ScreenSize / 2) is [var top, ..] && LayerOf(top) > LayerOf(Owner);

    private static int LayerOf(SceneObject part) => part.GetInParents<Canvas>()?.Order ?? 0;
}
