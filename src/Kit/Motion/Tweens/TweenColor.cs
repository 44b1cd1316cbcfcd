namespace TweenUtils;

/// <summary>Changes the colour of a picture or a text.</summary>
public sealed class TweenColor(Graphic target) : TweenComponent<Color>
{
    public Color StartColor { get; init; } = Color.White;

    public Color EndColor { get; init; } = Color.White;

    private protected override Color Value
    {
        get => target.Color;
        set => target.Color = value;
    }

    private protected override Tween Begin()
    {
        Value = StartColor;
        return target.ColorTo(EndColor, Duration);
    }
}
