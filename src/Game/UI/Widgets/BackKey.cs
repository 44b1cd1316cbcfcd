namespace Nimbara.UI;

/// <summary>
/// What Escape does while its object can be seen, like the back button of a phone. Where several wait for it, the
/// latest one gets it alone.
/// </summary>
public sealed class BackKey(Action pressed) : Component
{
    private static long last;

    private long turn;

    protected override void OnEnabled() => turn = ++last;

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.Escape) && Scenes.GetAll<BackKey>().MaxBy(static key => key.turn) == this && Keys.Take(Key.Escape))
            pressed();
    }
}
