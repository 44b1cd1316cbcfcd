namespace Nimbara.Creatures;

/// <summary>What the player hears while they scan a creature: music that comes in layer by layer as the button fills.</summary>
public sealed class ScanSound(HoldButton button) : Component
{
    private const string Music = "music-reveal";
    private const int Layers = 5;

    /// <summary>In seconds.</summary>
    private const float Stop = 0.3f;

    private readonly List<Voice> layers = [];
    private Voice? scan;

    protected override void OnEnabled()
    {
        button.OnScanStarted.Add(Begin);
        button.OnScanStopped.Add(End);
        button.OnScanComplete.Add(Complete);
        // All play from the start, and become audible one after another.
        for (var layer = 0; layer < Layers; layer++)
        {
            if (Sounds.Play(Music, layer, volume: 0) is { } voice)
                layers.Add(voice);
        }
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < layers.Count; i++)
        {
            var volume = i == 0 ? 1 : Math.Clamp(Layers * button.CurrentFilledValue - i, 0, 1);
            layers[i].Volume += (volume - layers[i].Volume) * Math.Min(1, 3 * Clock.Delta);
        }
    }

    protected override void OnDisabled()
    {
        button.OnScanStarted.Remove(Begin);
        button.OnScanStopped.Remove(End);
        button.OnScanComplete.Remove(Complete);
        End();
        layers.ForEach(static layer => layer.Stop(AudioManager.BACKGROUND_MUSIC_FADE_TIME));
        layers.Clear();
    }

    private void Begin()
    {
        Sounds.Play("scan-start");
        scan = Sounds.Play("scan-loop");
    }

    private void End()
    {
        scan?.Stop(Stop);
        scan = null;
    }

    private void Complete()
    {
        End();
        Sounds.Play("scan-done");
    }
}
