namespace Nimbara.UI.Look;

/// <summary>Lets its element jump up a little each time that it is shown.</summary>
public sealed class PopIn : Component
{
    private const float Seconds = 0.4f;
    private const float Overshoot = 1.1f;

    protected override void OnEnabled()
    {
        Tweens.Kill(this);
        Owner.LocalScale = new Vector3(0.86f);
        Owner.ScaleTo(1, Seconds).Ease(Ease.OutBack, Overshoot).Owner(this).RealTime();
    }
}
