namespace Nimbara.Engine;

/// <summary>Applies to everything below its element, on top of the groups above. Has no effect while it is disabled.</summary>
public sealed class Group : Component
{
    /// <summary>What is fainter cannot be seen.</summary>
    internal const float Faintest = 0.02f;

    /// <summary>
    /// Fades everything below as one, so that overlapping elements do not shine through each other. What cannot be seen
    /// takes no touches.
    /// </summary>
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
