namespace Drennic.Util;

/// <summary>Greys out what stands on a disabled button, and tells of clicks on it.</summary>
public sealed class ButtonPlus(Button button) : Component, IPress, IClick
{
    private Color[]? originalColors;

    /// <summary>Taken from each colour channel, which goes up to 255.</summary>
    public int DarkenFactor { get; init; } = 100;

    public List<Graphic> ChildGraphicToDarken { get; init; } = [];

    public ActionList DeactivatedClick { get; init; } = [];

    /// <summary>Called when the button goes down, before the click.</summary>
    public ActionList ButtonPush { get; init; } = [];

    public bool Interactable
    {
        get => button.Interactable;
        set
        {
            originalColors ??= ReadColors();
            button.Interactable = value;
            for (var i = 0; i < originalColors.Length; i++)
            {
                var graphic = ChildGraphicToDarken[i];
                graphic.Color = value ? originalColors[i] : GraphicsUtil.DarkenColor(graphic.Color, DarkenFactor);
            }
        }
    }

    protected override void OnEnabled()
    {
        if (Interactable)
            originalColors = ReadColors();
    }

    void IPress.OnPress(PointerEvent pointer)
    {
        if (Interactable)
            ButtonPush.Invoke();
    }

    void IClick.OnClick(PointerEvent pointer)
    {
        if (!Interactable)
            DeactivatedClick.Invoke();
    }

    private Color[] ReadColors() => [.. ChildGraphicToDarken.Select(static graphic => graphic.Color)];
}
