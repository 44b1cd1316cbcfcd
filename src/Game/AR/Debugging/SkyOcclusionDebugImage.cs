namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>A test image that can replace the camera's picture.</summary>
public readonly record struct SkyOcclusionDebugImage(string Name, PixelTexture texture)
{
    /// <summary>The colours of all profiles side by side: of the sky above, and of the clouds below.</summary>
    public static SkyOcclusionDebugImage Chart(IReadOnlyList<SkyOcclusionProfile> profiles)
    {
        var chart = new PixelTexture(CameraImage.Width, CameraImage.Height);
        for (var i = 0; i < chart.Pixels.Length; i++)
        {
            // The picture lies on its side.
            var (row, column) = Math.DivRem(i, chart.Width);
            var profile = profiles[row * profiles.Count / chart.Height];
            chart.Pixels[i] = Pixel(column > chart.Width / 2 ? profile.SkyColor : profile.CloudColor);
        }

        chart.Show();
        return new("Profile colours", chart);
    }

    private static uint Pixel(Color color) => 0xFF000000 | (uint)(255 * color.B) << 16 | (uint)(255 * color.G) << 8 | (uint)(255 * color.R);
}
