namespace Nimbara.Engine;

/// <summary>A switch with two positions.</summary>
public sealed class Toggle : Control, IClick
{
    private bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            SetQuietly(value);
            Guard.Tell(Changed, value);
        }
    }

    /// <summary>Visible only while it is on, such as a tick.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            value?.Active = isOn;
        }
    }

    public event Action<bool>? Changed;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetQuietly(bool isOn)
    {
        this.isOn = isOn;
        Mark?.Active = isOn;
        TellLooks();
    }

    void IClick.OnClick(PointerEvent pointer)
    {
        if (IsUsable)
            IsOn = !IsOn;
    }
}
