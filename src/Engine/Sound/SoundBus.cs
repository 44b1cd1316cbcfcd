namespace Nimbara.Engine;

/// <summary>A group of voices with a common volume.</summary>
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

    /// <summary>The setting of the player, 1 at first. Kept between runs.</summary>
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
