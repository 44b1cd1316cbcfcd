namespace Nimbara.UI;

/// <summary>
/// What Escape does while its object can be seen, as the back button of a phone would. Where several wait for it, the
/// one that came last is meant, and the others never hear of it.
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
