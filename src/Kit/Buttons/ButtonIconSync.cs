namespace Nimbara.UI.Buttons;

/// <summary>Lets a button's icon follow its state. States without a picture leave the icon as it is.</summary>
public sealed class ButtonIconSync(Control button, Picture iconImage) : Component, ITriggerEnter, ITriggerLeave
{
    public Sprite? IconDefault { get; init; }

    /// <summary>Shown while the pointer, or a dragged thing that belongs here, is over the button.</summary>
    public Sprite? IconSelected { get; init; }

    public Sprite? IconDisabled { get; init; }

    public Sprite? IconPressed { get; init; }

    /// <summary>The tag of dragged objects that select the button.</summary>
    public string DraggableTag { get; init; } = "";

    protected override void OnEnabled()
    {
        button.StateChanged += Show;
        Show(button.State);
    }

    protected override void OnDisabled() => button.StateChanged -= Show;

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (IsTaken(other))
            Show(ControlState.Hover);
    }

    void ITriggerLeave.OnTriggerLeave(Collider other)
    {
        if (IsTaken(other))
            Show(button.State);
    }

    private bool IsTaken(Collider other) => DraggableTag.Length > 0 && other.Owner.Tags.Contains(DraggableTag);

    private void Show(ControlState state) => iconImage.Sprite = state switch
    {
        ControlState.Off => IconDisabled,
        ControlState.Pressed => IconPressed,
        ControlState.Hover => IconSelected,
        _ => IconDefault,
    } ?? iconImage.Sprite;
}
