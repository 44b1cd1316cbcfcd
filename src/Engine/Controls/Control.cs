namespace Nimbara.Engine;

/// <summary>Something that the player uses. It has no looks: those listen to <see cref="StateChanged"/>.</summary>
public abstract class Control : Component, IPointerEnter, IPointerLeave, IPress, IRelease
{
    private bool isPressed;

    /// <summary>The own switch; groups above count as well, see <see cref="State"/>.</summary>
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

    /// <summary>The control is to be shown differently: its state changed, or its value, also when that was set quietly.</summary>
    public event Action<ControlState>? StateChanged;

    /// <summary>Whether the player can use it, by its own switch and those of all groups above.</summary>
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

    /// <summary>Pressed while the player can use it.</summary>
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
