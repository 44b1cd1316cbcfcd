namespace Nimbara.Engine;

/// <summary>A link in a text: the id from its tag, its words, and where they are in <see cref="Element.Rect"/>.</summary>
public sealed record TextLink(string Id, string Text, IReadOnlyList<Rect> Places)
{
    /// <summary>The index of its first character in <see cref="Label.PlainText"/>.</summary>
    public required int Start { get; init; }
}
