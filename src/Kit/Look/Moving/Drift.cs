namespace Nimbara.UI.Look;

/// <summary>Lets something of the sky rise and sink slowly.</summary>
public sealed class Drift : TweenMove
{
    /// <param name="height">How far.</param>
    /// <param name="seconds">Up and down again.</param>
    public Drift(float height = 12, float seconds = 6)
    {
        (OffsetToMove, MoveYOnly, Duration) = (new Vector2(0, height), true, seconds / 2);
        (Curve, Loop, ActivateOnStart) = (Ease.InOutSine, true, true);
    }
}
