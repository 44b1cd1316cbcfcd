namespace Nimbara.Story;

/// <summary>One chat message.</summary>
public sealed class MessageData
{
    /// <summary>Whether it begins a new thread, even in the same chat.</summary>
    public bool NewThread { get; init; }

    /// <summary>Whether the speaker's portrait flickers.</summary>
    public bool GlitchSpeaker { get; init; }

    /// <summary>The chat that it belongs to.</summary>
    public MessageType MessageType { get; init; }

    public CharacterModel? Character { get; init; }

    public ExpressionType Expression { get; init; }

    /// <summary>Whether the speaker is called by their alias.</summary>
    public bool UseAlias { get; init; }

    /// <summary>The text. It can contain placeholders such as "{name}", and "&lt;hl&gt;" around words to highlight.</summary>
    public string Message { get; init; } = "";

    public MessageResponseData messageResponseData { get; init; } = new();

    public bool HasImage { get; init; }

    public string ImageAssetKey { get; init; } = "";

    public float ImageScale { get; init; } = 1;

    public bool HasAudio { get; init; }

    /// <summary>The key of a voice message.</summary>
    public string AudioAsset { get; init; } = "";

    public bool ShowCharacter => Character is not null;
}

public enum MessageType
{
    None = 0,

    /// <summary>The group chat.</summary>
    Public = 1,

    Private = 2,
}

/// <summary>The answers that the player can choose from.</summary>
public sealed class MessageResponseData
{
    /// <summary>Two at most are shown.</summary>
    public List<string> Responses { get; init; } = [];

    public bool IsGlitched { get; init; }

    /// <summary>The pop-up template that an answer opens, or empty.</summary>
    public string PopupOnResponse { get; init; } = "";
}

/// <summary>Messages to try the messenger with.</summary>
public sealed class ExpositionData
{
    public string Id { get; init; } = "";

    public List<MessageData> Exposition { get; init; } = [];
}
