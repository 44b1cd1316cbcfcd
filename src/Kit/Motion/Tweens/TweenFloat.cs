namespace TweenUtils;

/// <summary>A number that changes over time, for whoever listens to it.</summary>
public sealed class TweenFloat : TweenComponent<float>
{
    public float StartValue { get; init; }

    public float EndValue { get; init; } = 1;

    /// <summary>Told with every step.</summary>
    public event Action<float>? OnUpdated;

    private protected override float Value
    {
        get;
        set
        {
            field = value;
            OnUpdated?.Invoke(value);
        }
    }

    private protected override Tween Begin() => Tweens.To(() => StartValue, value => Value = value, EndValue, Duration);
}
