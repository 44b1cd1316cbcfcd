namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Draws a small picture of what a material makes of the camera's, a few times a second.</summary>
public sealed class CameraPreview(Material material) : Component
{
    private const double Pace = 0.2;

    private readonly DrawnTexture drawn = new(128, 228);
    private double nextAt;

    /// <summary>Shows it.</summary>
    public Picture Picture { get; } = new() { Fit = PictureFit.Stretch };

    /// <summary>Gives the material what has changed.</summary>
    public Action<Material> Prepare { get; init; } = static _ => { };

    protected override void OnUpdate()
    {
        if (!Camera.HasPicture || Clock.RealTime < nextAt)
            return;
        nextAt = Clock.RealTime + Pace;
        Prepare(material);
        drawn.Draw(material);
        Picture.Sprite = drawn.Read();
    }
}
