namespace Nimbara.Engine;

/// <summary>A link of a text: what its tag names, the words it covers, and where they stand in <see cref="Element.Rect"/>.</summary>
public sealed record TextLink(string Id, string Text, IReadOnlyList<Rect> Places)
{
    /// <summary>Its first character in the text as it reads.</summary>
    public required int Start { get; init; }
}
