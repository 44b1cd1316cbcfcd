namespace Nimbara.Engine;

/// <summary>One sound that plays.</summary>
public sealed class Voice
{
    /// <summary>In seconds. A sound with less than this left is not cut off.</summary>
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

    /// <summary>Whether it has reached its end or was stopped.</summary>
    public bool IsOver { get; private set; }

    /// <summary>In seconds.</summary>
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

    /// <summary>Raised once when it is over, for whatever reason.</summary>
    public event Action? Ended;

    internal Clip Clip { get; }

    internal SoundBus Bus { get; }

    /// <summary>Whether it is over or fading out after a stop. Nothing can change that any more.</summary>
    internal bool IsEnding { get; private set; }

    public void Pause() => isPaused = !IsEnding;

    public void Resume() => isPaused = false;

    /// <param name="fade">Seconds until it is silent. It still counts as playing until then.</param>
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

    /// <param name="done">Called when the volume is reached.</param>
    public void FadeTo(float volume, float seconds, Action? done = null)
    {
        if (!IsEnding)
            fader.To(volume, seconds, done);
    }

    /// <param name="delta">Seconds since the last call.</param>
    /// <param name="mixer">Null without a sound device.</param>
    /// <param name="isMuted">Whether all sounds are muted.</param>
    internal void Advance(double delta, Mixer? mixer, bool isMuted)
    {
        // It cannot begin before it is synthesised. If it was stopped in the meantime, it never begins.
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
        // The device may lag behind, for example after the computer has slept.
        if (isPaused || channel?.Rest > Ringing)
            channel?.Stop();
        if (Ended is not null)
            Guard.Run(Ended);
    }
}
