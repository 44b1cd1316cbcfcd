namespace Drennic.Rendering.ImageEffects;

/// <summary>A value of an effect. A change is visible in the next frame.</summary>
public abstract class VolumeParameter<T>
{
    private readonly Action<T> apply;

    private protected VolumeParameter(T value, Action<T> apply) => (this.apply, Value) = (apply, value);

    public T Value
    {
        get;
        set => apply(field = value);
    }
}

/// <summary>A number that is never below another one.</summary>
public sealed class MinFloatParameter(float value, float min, Action<float> apply) : VolumeParameter<float>(value, apply)
{
    public float Min { get; } = min;
}

/// <summary>A number between two others.</summary>
public sealed class ClampedFloatParameter(float value, float min, float max, Action<float> apply) : VolumeParameter<float>(value, apply)
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}

public sealed class ColorParameter(Color value, Action<Color> apply) : VolumeParameter<Color>(value, apply);

public sealed class BoolParameter(bool value, Action<bool> apply) : VolumeParameter<bool>(value, apply);
