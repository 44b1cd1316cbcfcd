namespace Nimbara.Engine;

/// <summary>Nothing but sky above and ground below.</summary>
internal sealed class HorizonFeed : CameraFeed
{
    private const uint Sky = 0xFFD38F4F;
    private const uint Ground = 0x00505C58;

    internal override void Expose(CameraImage image, float yaw, float pitch, double time)
    {
        // The picture shows 60 degrees from top to bottom.
        var horizon = (int)Math.Clamp((30 - pitch) / 60 * CameraImage.Width, 0, CameraImage.Width);
        for (var row = 0; row < CameraImage.Height; row++)
        {
            var pixels = image.Pixels.AsSpan(row * CameraImage.Width, CameraImage.Width);
            pixels[..horizon].Fill(Sky);
            pixels[horizon..].Fill(Ground);
        }
    }
}
