namespace Drennic.Util;

/// <summary>Greys out what stands on the button beside it while that cannot be used, and hears of clicks that do nothing then.</summary>
public sealed class ButtonPlus(Button button) : Component, IPress, IClick
{
    private Color[]? originalColors;

    /// <summary>What is taken from each colour, of 255.</summary>
    public int DarkenFactor { get; init; } = 100;

    public List<Graphic> ChildGraphicToDarken { get; init; } = [];

    public ActionList DeactivatedClick { get; init; } = [];

    /// <summary>Pressed, and not let go yet.</summary>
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
