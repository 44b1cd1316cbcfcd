namespace Nimbara.Engine;

/// <summary>One sound that plays.</summary>
public sealed class Voice
{
    /// <summary>What ends so shortly before its end is left to ring out.</summary>
    private const double Ringing = 0.1;

    private readonly float pitch;
    private readonly Fader fader;
    private Channel? channel;
    private bool isPaused;

    internal Voice(Clip clip, SoundBus bus, float volume, float pitch)
    {
        Clip = clip;
        Bus = bus;
        this.pitch = pitch;
        fader = new Fader(volume);
    }

    /// <summary>Neither over nor paused.</summary>
    public bool IsPlaying => !IsOver && !isPaused;

    /// <summary>It came to its end, or was stopped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>How long it takes, in seconds.</summary>
    public double Length => Clip.Length / pitch;

    /// <summary>Seconds played so far.</summary>
    public double Position { get; private set; }

    public float Volume
    {
        get => fader.Volume;
        set
        {
            if (!IsEnding)
                fader.Volume = value;
        }
    }

    /// <summary>Once, when it is over, whatever ended it.</summary>
    public event Action? Ended;

    internal Clip Clip { get; }

    internal SoundBus Bus { get; }

    /// <summary>Over, or about to be: it was stopped and fades out, whatever else is wished.</summary>
    internal bool IsEnding { get; private set; }

    public void Pause() => isPaused = true;

    public void Resume() => isPaused = false;

    /// <param name="fade">Seconds until it is silent; it counts as playing until then.</param>
    public void Stop(float fade = 0)
    {
        if (fade <= 0 || !IsPlaying)
        {
            End();
            return;
        }

        IsEnding = true;
        fader.To(0, fade, End);
    }

    /// <param name="volume">Where to.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="done">Called when it is there.</param>
    public void FadeTo(float volume, float seconds, Action? done = null)
    {
        if (!IsEnding)
            fader.To(volume, seconds, done);
    }

    /// <param name="delta">Seconds since the last time.</param>
    /// <param name="mixer">Where it is heard; without one it takes its time in silence.</param>
    /// <param name="isMuted">Whether all sound is.</param>
    internal void Advance(double delta, Mixer? mixer, bool isMuted)
    {
        // A sound that is still being made has not begun, and need not any more once it was stopped.
        if (mixer is not null && channel is null && Clip.Sample is null)
        {
            if (IsEnding)
                End();
            return;
        }

        if (!isPaused)
        {
            Position += delta;
            fader.Advance(delta);
        }

        if (!IsOver && Position >= Length - 1e-6)
            End();
        if (IsOver || mixer is null)
            return;
        var volume = isMuted ? 0 : fader.Volume * Bus.Loudness;
        if (channel is null)
            mixer.Add(channel = new Channel(Clip.Sample!, pitch) { Volume = volume, IsPaused = isPaused });
        (channel.Volume, channel.IsPaused) = (volume, isPaused);
    }

    private void End()
    {
        if (IsOver)
            return;
        IsOver = IsEnding = true;
        // The device may be behind, as after the machine has slept.
        if (channel?.Rest > Ringing)
            channel.Stop();
        if (Ended is not null)
            Guard.Run(Ended);
    }
}
