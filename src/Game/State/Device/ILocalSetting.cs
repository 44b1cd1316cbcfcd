namespace Nimbara.State;

/// <summary>A feature's part of the settings of this device.</summary>
public interface ILocalSetting<TMessage>
{
    /// <summary>Copies the setting into the message.</summary>
    /// <returns>Whether the message may have changed.</returns>
    bool Save(TMessage state);

    void Load(TMessage state);
}
