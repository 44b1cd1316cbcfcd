namespace Nimbara.Story;

/// <summary>One chat message.</summary>
public sealed class MessageData;
