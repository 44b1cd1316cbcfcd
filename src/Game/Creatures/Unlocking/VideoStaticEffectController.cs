namespace Drennic.Rendering.ImageEffects;

public enum VideoStaticEffectState
{
    Closed = 0,
    Opened = 1,
}

/// <summary>Makes a camera's picture look as if it came from far away. Each value is a strength; at 0 it does nothing.</summary>
public sealed class VideoStaticEffectController : Component
{
    private readonly Material material;

    public VideoStaticEffectController()
    {
        material = new Material(new Shader(Assets.TryLoad<string>("effects/video-static", out var text) ? text : ""));
        Pass = new ScreenPass(material);
    }

    /// <summary>For the camera.</summary>
    public ScreenPass Pass { get; }

    public VideoStaticEffectState VideoStaticEffectState { get; private set; }

    /// <summary>Called when the picture appears.</summary>
    public Action? OpeningTimeline { get; init; }

    /// <summary>Called when the picture disappears.</summary>
    public Action? ClosingTimeline { get; init; }

    /// <summary>Above 0 the picture disappears in noise, below 0 in white light.</summary>
    public float StaticNoise { get; set; }

    /// <summary>How much of the picture is still covered from the sides.</summary>
    public float HorzOpen { get; set; }

    /// <inheritdoc cref="HorzOpen"/>
    public float VertOpen { get; set; }

    public float ImageUVOffsetOpen { get; set; }

    public float StaticBarStrength { get; set; } = 1;

    public float ScanLineStrength { get; set; } = 1;

    public float ChromaticDistortionStrength { get; set; } = 1;

    public float ScreenDistortionNoiseStrength { get; set; } = 1;

    public float ScreenBarAlpha { get; set; } = 1;

    public void ToggleActivation()
    {
        var opens = VideoStaticEffectState is VideoStaticEffectState.Closed;
        VideoStaticEffectState = opens ? VideoStaticEffectState.Opened : VideoStaticEffectState.Closed;
        (opens ? OpeningTimeline : ClosingTimeline)?.Invoke();
    }

    protected override void OnEnabled()
    {
        VideoStaticEffectState = VideoStaticEffectState.Closed;
        ToggleActivation();
    }

    protected override void OnLateUpdate()
    {
        // A clear picture costs nothing.
        var isClear = true;
        Show("_StaticNoiseStrength", StaticNoise);
        Show("_HorizontalOpening", HorzOpen);
        Show("_VerticalOpening", VertOpen);
        Show("_UVVertOffset", ImageUVOffsetOpen);
        Show("_StaticBarStrength", StaticBarStrength);
        Show("_ScanLineScale", ScanLineStrength);
        Show("_ChromaticAberationDistStrength", ChromaticDistortionStrength);
        Show("_ScreenDistortionNoiseStrength", ScreenDistortionNoiseStrength);
        Show("_ScreenBarAlpha", ScreenBarAlpha);
        Pass.IsActive = !isClear;

        void Show(string name, float value)
        {
            material.Set(name, value);
            isClear &= Math.Abs(value) < 0.001f;
        }
    }
}
