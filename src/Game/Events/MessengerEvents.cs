namespace Drennic.Events;

/// <summary>Asks the messenger to show one message.</summary>
public sealed class NimbaraMessengerSendEvent(MessageData message) : NimbaraMessengerEvent
{
    public MessageData Message { get; } = message;
}

/// <summary>Asks the messenger to play a run of story messages, and to stay open after it if wanted.</summary>
public sealed class NimbaraMessengerExpositionEvent(List<MessageData> messages, bool dontHideOnDismiss = false)
    : NimbaraMessengerEvent
{
    public List<MessageData> Messages { get; } = messages;
    public bool DontHideOnDismiss { get; } = dontHideOnDismiss;
}

/// <summary>Asks the messenger to close.</summary>
public sealed class NimbaraMessengerCloseEvent : NimbaraMessengerEvent;

/// <summary>The player finished reading the current run.</summary>
public sealed class NimbaraMessengerExpositionReadEvent : NimbaraMessengerEvent;

/// <summary>Asks the messenger to dismiss the current run.</summary>
public sealed class NimbaraMessengerDismissEvent : NimbaraMessengerEvent;

/// <summary>Sets what replaces a placeholder in messenger texts.</summary>
public sealed class NimbaraMessengerStringSubstitutorUpdateEvent(string stringKey, string stringValue) : NimbaraMessengerEvent
{
    public string Key { get; } = stringKey;
    public string Value { get; } = stringValue;
}
