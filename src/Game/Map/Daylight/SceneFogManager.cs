namespace Nimbara.Rendering;

public enum FogMode
{
    Linear = 1,
    Exponential = 2,
    ExponentialSquared = 3,
}

/// <summary>The haze in which the land ends. What is hidden behind it is not drawn.</summary>
public sealed class SceneFogManager : Component
{
    private float stretch = 1;

    public bool IsFogEnabled { get; set { field = value; Apply(); } } = true;

    public FogMode FogMode { get; set { field = value; Apply(); } } = FogMode.Linear;

    public Color FogColour { get; set { field = value; Apply(); } } = Color.Clear;

    /// <summary>Only used by the exponential modes, which have no start and end.</summary>
    public float FogDensity { get; set { field = value; Apply(); } } = 0.01f;

    /// <summary>Where it begins, in units from the camera.</summary>
    public float FogStart { get; set { field = value; Apply(); } }

    public float FogEnd { get; set { field = value; Apply(); } } = 5000;

    /// <summary>The camera. When it moves away from the scene, the haze moves back by the same distance.</summary>
    public SceneObject? Eye { get; init; }

    /// <summary>The distance of the camera at which start and end apply as they are.</summary>
    public float EyeDistance { get; init; } = 1;

    protected override void OnEnabled() => Apply();

    protected override void OnLateUpdate()
    {
        var distance = Eye is null ? 1 : Math.Max(1, Eye.LocalPosition.Length() / EyeDistance);
        if (distance == stretch)
            return;
        stretch = distance;
        Apply();
    }

    private void Apply()
    {
        if (!IsRunning)
            return;
        Material.Global.Set("hazeColor", FogColour);
        // The exponential modes end where almost nothing is visible.
        var (start, end) = FogMode switch
        {
            FogMode.Exponential => (0, 3 / FogDensity),
            FogMode.ExponentialSquared => (0, 1.73f / FogDensity),
            _ => (FogStart, FogEnd),
        };
        Scenery.Fade(IsFogEnabled ? start * stretch : 1e6f, IsFogEnabled ? end * stretch : 2e6f);
    }
}
