namespace Nimbara.UI;

/// <summary>
/// Reacts to Escape while its object is active, like the back button of a phone. If there are several, only the
/// latest one reacts.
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
