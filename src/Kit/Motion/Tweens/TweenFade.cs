namespace TweenUtils;

/// <summary>Fades a picture or a text.</summary>
public sealed class TweenFade(Graphic target) : TweenComponent<float>
{
    public float StartValue { get; init; }

    public float EndValue { get; init; } = 1;

    private protected override float Value
    {
        get => target.Color.A;
        set => target.Color = target.Color.At(value);
    }

    private protected override Tween Begin()
    {
        Value = StartValue;
        return Tweens.To(() => Value, value => Value = value, EndValue, Duration);
    }
}
