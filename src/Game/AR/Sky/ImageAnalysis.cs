using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Trelvane.SkyOcclusion;

/// <summary>Measures the camera's picture on the graphics card, and reads back a small result.</summary>
public sealed class ImageAnalysis(SkyOcclusionManager skyOcclusionManager) : Component
{
    private const string Opening = "======================== AUTO TESTING SKY PROFILE ==========================";
    private const string Closing = "======================== END TEST ==========================";

    /// <summary>The width and height of the measured picture.</summary>
    private const int RenderTextureDownResSize = 64;

    private readonly DrawnTexture measured = new(RenderTextureDownResSize, RenderTextureDownResSize);
    private readonly Material maskedSkyAvg = new(SkyShaders.MaskedAverage);
    private int calibrationCount;

    /// <summary>Measures the picture with the active profile.</summary>
    public MaskProbResult CalculateMaskedSkyProbability()
    {
        var watch = Begin();
        skyOcclusionManager.CurrentOcclusionProfile?.SetMaterialConstants(maskedSkyAvg);
        var result = CalculateMaskedAvgerage(maskedSkyAvg);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $" >> Analysis {calibrationCount} Result: {result} \t Run Time: {watch.ElapsedMilliseconds} ms"));
        Log.Info(Closing);
        return result;
    }

    public MaskProbResult CalculateMaskedAvgerage(Material mat)
    {
        var calibration = skyOcclusionManager.Settings.Calibration;
        mat.Set(ShaderKeys.IMG_BRIGHTNESS, calibration.AutoCalBrightness);
        mat.Set(ShaderKeys.IMG_CONTRAST, calibration.AutoCalContrast);
        var result = Summarize(Measure(mat));
        if (skyOcclusionManager.Settings.DumpTxtrsOnCalibrate)
            WholeFile.Write(Path.Combine(App.DataFolder, "mask.png"), measured.Read().ToPng());
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Avg Col: {result.avgColour}  P Sky: {result.psky}  P Cld: {result.pcloud}"));
        return result;
    }

    /// <returns>How likely the picture is to show sky, and clouds, to one profile's material.</returns>
    public (float psky, float pcloud) CalculateSkyCloudProbabilityAvgerage(Material mat)
    {
        var (_, _, psky, pcloud) = Summarize(Measure(mat));
        return (psky, pcloud);
    }

    /// <summary>The index of the profile that finds the most sky and cloud.</summary>
    public int TestForProfileWithHighestSkyPositive()
    {
        var watch = Begin();
        var (best, chosen, report) = (float.NegativeInfinity, -1, new StringBuilder());
        var profiles = skyOcclusionManager.OcclusionProfiles;
        for (var i = 0; i < profiles.Count; i++)
        {
            var profile = profiles[i];
            if (profile.ID is "Sunset" or "Auto")
                continue;
            var material = new Material(SkyShaders.Probability);
            profile.SetMaterialConstants(material);
            var (psky, pcloud) = CalculateSkyCloudProbabilityAvgerage(material);
            report.Append(CultureInfo.InvariantCulture, $"{profile.ID}{(profile.ID.Length <= 6 ? "\t" : "")}: \t\tPSky = {psky:0.000}\t\tPCloud = {pcloud:0.000}\t\tPTotal = {psky + pcloud:0.000}\n");
            if (psky + pcloud > best)
                (best, chosen) = (psky + pcloud, i);
        }

        var name = chosen >= 0 ? profiles[chosen].ID : "";
        Log.Info(string.Create(CultureInfo.InvariantCulture, $" >> Analysis {calibrationCount} Results : Chosen Setting = {name} \t Run Time: {watch.ElapsedMilliseconds} ms \n{report}"));
        Log.Info(Closing);
        return Math.Max(0, chosen);
    }

    /// <param name="pixels">Red tells how likely the pixel is to be sky, green to be cloud; half of the opacity or less: neither.</param>
    internal static MaskProbResult Summarize(ReadOnlySpan<uint> pixels)
    {
        var (all, valid, count) = (Vector4.Zero, Vector4.Zero, 0);
        foreach (var pixel in pixels)
        {
            var color = new Vector4(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255, pixel >> 24) / 255;
            all += color;
            if (color.W <= 0.5f)
                continue;
            valid += color;
            count++;
        }

        var (mean, average) = (all / Math.Max(1, pixels.Length), valid / Math.Max(1, count));
        return new MaskProbResult(new Color(average.X, average.Y, average.Z), count, mean.X, mean.Y);
    }

    private uint[] Measure(Material material)
    {
        measured.Draw(material);
        return MemoryMarshal.Cast<byte, uint>(measured.ReadPixels()).ToArray();
    }

    private Stopwatch Begin()
    {
        calibrationCount++;
        Log.Info(Opening);
        return Stopwatch.StartNew();
    }
}
