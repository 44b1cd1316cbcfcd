namespace Nimbara.Engine;

/// <summary>Voices that share a volume.</summary>
public sealed class SoundBus
{
    private readonly SoundSystem system;
    private readonly string setting;
    private float volume;

    internal SoundBus(string name, SoundSystem system)
    {
        Name = name;
        this.system = system;
        setting = $"volume {name}";
        volume = StoredSettings.Has(setting) ? StoredSettings.GetFloat(setting) : 1;
    }

    public string Name { get; }

    /// <summary>What the player has set; kept between runs, 1 at first.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            StoredSettings.Set(setting, value);
        }
    }

    public bool IsMuted { get; set; }

    internal float Loudness => IsMuted ? 0 : volume;

    /// <summary>Stops every voice on it.</summary>
    public void Stop(float fade = 0) => system.Stop(voice => voice.Bus == this, fade);
}
