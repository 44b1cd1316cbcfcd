namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Shows a small preview of the camera's picture, drawn with a material a few times a second.</summary>
public sealed class CameraPreview(Material material) : Component
{
    private const double Pace = 0.2;

    private readonly DrawnTexture drawn = new(128, 228);
    private double nextAt;

    /// <summary>Shows the preview.</summary>
    public Picture Picture { get; } = new() { Fit = PictureFit.Stretch };

    /// <summary>Updates the material before each drawing.</summary>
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
