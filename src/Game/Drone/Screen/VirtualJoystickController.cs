namespace Nimbara.UI;

/// <summary>A stick that moves to where the player presses, and returns when it is let go.</summary>
public sealed class VirtualJoystickController : Component, IPress, IDrag, IRelease
{
    private const float KnobTravel = 120;

    private Vector2 basePosition;
    private Vector2 knobPosition;
    private bool isHeld;

    /// <summary>The ring, in which the knob moves; it is moved to the pointer.</summary>
    public required Element Base { get; init; }

    /// <summary>Below the ring.</summary>
    public required Element Knob { get; init; }

    /// <summary>Switching it off also lets go of it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (!value && isHeld)
                Reset();
        }
    } = true;

    /// <summary>At most 1 long.</summary>
    public Vector2 InputDirection { get; private set; }

    protected override void OnCreated() => (basePosition, knobPosition) = (Base.Offset, Knob.Offset);

    protected override void OnDisabled() => Reset();

    void IPress.OnPress(PointerEvent pointer)
    {
        if (!Interactable)
            return;
        isHeld = true;
        pointer.DragsAtOnce = true;
        Base.LocalPosition = new Vector3(Canvas.ToLocal(Element, pointer.Position), 0);
        Drag(pointer.Position);
    }

    void IDrag.OnDrag(PointerEvent pointer)
    {
        if (isHeld)
            Drag(pointer.Position);
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        if (isHeld)
            Reset();
    }

    private void Drag(Vector2 screenPoint)
    {
        var direction = (Canvas.ToLocal(Base, screenPoint) - Base.Rect.Center) / (Base.Rect.Size / 2);
        InputDirection = direction.Length() > 1 ? Vector2.Normalize(direction) : direction;
        Knob.Offset = InputDirection * KnobTravel;
        EventManager.TriggerEvent(new OnVirtualJoystickDragStart(InputDirection));
    }

    private void Reset()
    {
        isHeld = false;
        InputDirection = Vector2.Zero;
        (Base.Offset, Knob.Offset) = (basePosition, knobPosition);
        EventManager.TriggerEvent(new OnVirtualJoystickDragEnd(InputDirection));
    }
}
