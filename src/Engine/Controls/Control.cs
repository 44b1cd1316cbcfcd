namespace Nimbara.Engine;

/// <summary>Something that the player operates. It draws nothing itself; its looks follow <see cref="StateChanged"/>.</summary>
public abstract class Control : Component, IPointerEnter, IPointerLeave, IPress, IRelease
{
    private bool isPressed;

    /// <summary>The control's own switch; the groups above it also count, see <see cref="State"/>.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
        }
    } = true;

    public ControlState State { get; private set; }

    /// <summary>The control should look different: its state or its value has changed, even if the value was set quietly.</summary>
    public event Action<ControlState>? StateChanged;

    /// <summary>Whether the player can use it, which also depends on the groups above.</summary>
    private protected bool IsUsable
    {
        get
        {
            if (!Interactable)
                return false;
            for (var at = OwnerOrNull; at is not null; at = at.Parent)
            {
                if (at.Get<Group>() is { IsRunning: true, Interactable: false })
                    return false;
            }

            return true;
        }
    }

    internal void RefreshState()
    {
        var state = !IsUsable ? ControlState.Off
            : !IsRunning || !Runtime.Current.Pointers.AreOver(Owner) ? ControlState.Normal
            : isPressed ? ControlState.Pressed : ControlState.Hover;
        if (state == State)
            return;
        State = state;
        TellLooks();
    }

    private protected void TellLooks() => Guard.Tell(StateChanged, State);

    protected override void OnEnabled() => RefreshState();

    protected override void OnDisabled()
    {
        isPressed = false;
        RefreshState();
    }

    /// <summary>Called when it is pressed, unless the player cannot use it.</summary>
    private protected virtual void OnPressed(PointerEvent pointer) { }

    void IPointerEnter.OnPointerEnter(PointerEvent pointer) => RefreshState();

    void IPointerLeave.OnPointerLeave(PointerEvent pointer) => RefreshState();

    void IPress.OnPress(PointerEvent pointer)
    {
        isPressed = true;
        RefreshState();
        if (IsUsable)
            OnPressed(pointer);
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        isPressed = false;
        RefreshState();
    }
}
