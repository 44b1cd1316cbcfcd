namespace Drennic.Rendering.ImageEffects;

/// <summary>An effect over a camera's picture. Its values are its public fields.</summary>
public abstract class VolumeComponent
{
    private bool active;
    private bool isShown;

    protected VolumeComponent(ScreenPass pass) => (Pass, active) = (pass, pass.IsActive);

    public string Name => GetType().Name;

    /// <summary>For the camera.</summary>
    public ScreenPass Pass { get; }

    public bool Active
    {
        get => active;
        set
        {
            active = value;
            Show(isShown);
        }
    }

    protected Material Material => Pass.Material!;

    /// <summary>Whether the volume that it belongs to is enabled.</summary>
    internal void Show(bool isShown)
    {
        this.isShown = isShown;
        Pass.IsActive = isShown && active;
    }
}
