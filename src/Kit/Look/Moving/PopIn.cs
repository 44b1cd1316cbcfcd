namespace Nimbara.UI.Look;

/// <summary>Lets its element jump up a little each time that it is shown.</summary>
public sealed class PopIn : Component
{
    private const float Seconds = 0.4f;
    private const float FadeSeconds = 0.12f;
    private const float Overshoot = 1.1f;

    private Group? group;

    protected override void OnEnabled()
    {
        Tweens.Kill(this);
        group ??= Owner.Get<Group>() ?? Owner.Add(new Group());
        group.Opacity = 0;
        group.FadeTo(1, FadeSeconds).Owner(this).RealTime();
        Owner.LocalScale = new Vector3(0.86f);
        Owner.ScaleTo(1, Seconds).Ease(Ease.OutBack, Overshoot).Owner(this).RealTime();
    }
}
