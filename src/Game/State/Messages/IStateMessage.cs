using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The saved form of a record of the player's progress.</summary>
public interface IStateMessage<out TState> : IExtensible
{
    /// <summary>A new record; the message is not used again afterwards.</summary>
    TState ToClientState();
}
