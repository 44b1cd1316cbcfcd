namespace Nimbara.Engine;

/// <summary>Counts for everything below its element, and multiplies with the groups above. Switched off, it has no effect.</summary>
public sealed class Group : Component
{
    /// <summary>What is below fades as one, so that nothing shines through from under something else.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether controls below it can be used.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (IsRunning)
                TellControls();
        }
    } = true;

    /// <summary>Whether the pointer hits what is below it.</summary>
    public bool BlocksTouches { get; set; } = true;

    protected override void OnEnabled()
    {
        if (!Interactable)
            TellControls();
    }

    protected override void OnDisabled()
    {
        if (!Interactable)
            TellControls();
    }

    private void TellControls()
    {
        foreach (var control in Owner.GetAllInChildren<Control>())
            control.RefreshState();
    }
}
