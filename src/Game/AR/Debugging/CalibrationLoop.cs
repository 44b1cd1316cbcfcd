namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Measures the colour of the clouds again and again.</summary>
public sealed class CalibrationLoop(SkyOcclusionManager manager, ImageAnalysis analysis) : Component
{
    private bool isOn;
    private float timer;
    private int count;

    public required Label State { get; init; }

    public required Label Pixels { get; init; }

    public event Action<Color>? Found;

    public void Toggle() => isOn = !isOn;

    protected override void OnLateUpdate()
    {
        if (!isOn || (timer += Clock.Delta) <= manager.Settings.Calibration.AutoCalSampleRate)
            return;
        timer -= manager.Settings.Calibration.AutoCalSampleRate;
        var sample = analysis.CalculateMaskedSkyProbability();
        // Without any sky in the picture there is no colour to learn.
        if (sample.validPxls > 0)
            Found?.Invoke(sample.avgColour);
        State.Text = $"Calib Count: {count++}";
        Pixels.Text = $"Valid Pixels: {sample.validPxls}";
    }
}
