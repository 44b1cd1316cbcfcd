namespace Nimbara.Engine;

/// <summary>A volume that can change over time.</summary>
internal sealed class Fader(float volume = 1)
{
    private float from;
    private float to;
    private double seconds;
    private double gone;
    private Action? done;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            (seconds, done) = (0, null);
        }
    }

    /// <summary>Replaces a fade that is under way, whose <paramref name="whenDone"/> is then never called.</summary>
    public void To(float target, float duration, Action? whenDone = null)
    {
        (from, to, seconds, gone, done) = (volume, target, Math.Max(duration, 1e-3), 0, whenDone);
    }

    public void Advance(double delta)
    {
        if (seconds <= 0)
            return;
        gone += delta;
        volume = float.Lerp(from, to, (float)Math.Min(1, gone / seconds));
        if (gone < seconds)
            return;
        var told = done;
        Volume = to;
        if (told is not null)
            Guard.Run(told);
    }
}
