namespace Nimbara.UI.Look;

/// <summary>Fades its element's <see cref="Group"/> in and out at times that count from its first frame.</summary>
public sealed class Appearance(float from, float until) : Component
{
    /// <summary>How long each takes, in seconds.</summary>
    public float Fade { get; init; } = 0.5f;

    protected override void OnCreated()
    {
        if (!Owner.TryGet<Group>(out var group))
            return;
        group.Opacity = 0;
        group.FadeTo(1, Fade).Delay(from);
        group.FadeTo(0, Fade).Delay(until - Fade);
    }
}
