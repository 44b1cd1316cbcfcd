namespace Nimbara.UI;

/// <summary>Tells a long press from a short one. Each long press also flips a switch.</summary>
public sealed class HoldableButton : Component, IPress, IRelease, IPointerLeave
{
    private static readonly Color colorPressed = new(0.85f, 0.85f, 0.85f);

    private Sprite? spriteNormal;
    private double startHoldTime;
    private bool startedHolding;
    private bool isToggled;

    public bool IsHolding { get; private set; }

    /// <summary>Seconds until a press counts as a long one.</summary>
    public float MinTriggerTime { get; init; } = 0.5f;

    /// <summary>Darker while it is pressed.</summary>
    public List<Graphic> Tintables { get; init; } = [];

    /// <summary>Shows <see cref="SpritePressed"/> while it is pressed.</summary>
    public Picture? TargetGraphic { get; init; }

    public Sprite? SpritePressed { get; init; }

    public ActionList OnStartHolding { get; init; } = [];

    /// <summary>Raised in every frame while it is held.</summary>
    public event Action? OnHolding;

    /// <summary>Raised with the seconds since the press.</summary>
    public event Action<float>? OnFinishedHolding;

    public event Action<bool>? OnHoldToggle;

    void IPress.OnPress(PointerEvent pointer)
    {
        (startedHolding, startHoldTime) = (true, Clock.Time);
        spriteNormal = TargetGraphic?.Sprite;
        Show(colorPressed, SpritePressed);
    }

    void IRelease.OnRelease(PointerEvent pointer) => End();

    void IPointerLeave.OnPointerLeave(PointerEvent pointer) => End();

    protected override void OnUpdate()
    {
        if (startedHolding && !IsHolding && Clock.Time - startHoldTime >= MinTriggerTime)
        {
            IsHolding = true;
            OnStartHolding.Invoke();
            isToggled = !isToggled;
            OnHoldToggle?.Invoke(isToggled);
        }

        if (IsHolding)
            OnHolding?.Invoke();
    }

    protected override void OnDisabled() => End();

    private void End()
    {
        if (startedHolding)
            Show(Color.White, spriteNormal);
        startedHolding = false;
        if (!IsHolding)
            return;
        IsHolding = false;
        OnFinishedHolding?.Invoke((float)(Clock.Time - startHoldTime));
    }

    private void Show(Color color, Sprite? sprite)
    {
        if (sprite is not null)
            TargetGraphic?.Sprite = sprite;
        foreach (var graphic in Tintables)
            graphic.Color = color;
    }
}
