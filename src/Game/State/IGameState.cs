namespace Nimbara.StateManagement;

/// <summary>A record of the player's progress, owned by a feature.</summary>
public interface IGameState
{
    /// <summary>The name under which it is stored.</summary>
    string STATE_KEY { get; }

    /// <summary>Raised at each save, when the message is made and not yet on its way.</summary>
    event Action? OnSave;

    /// <summary>A new message of the one type that the record is saved as.</summary>
    T ToProtoBuf<T>() where T : class;

    /// <summary>Saves the record as it is now. Nobody needs to wait for it.</summary>
    Task Save();
}
