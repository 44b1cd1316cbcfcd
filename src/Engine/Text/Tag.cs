namespace Nimbara.Engine;

internal enum TagKind
{
    Break,
    Bold,
    Italic,
    Underline,
    Color,
    Size,
    Uppercase,
    Smallcaps,
    Lowercase,
    Link,
    Rise,
    LineHeight,
    Width,
    Align,
    Indent,
}

/// <summary>A well-formed tag. It only counts once its partner is found.</summary>
/// <param name="Start">Index in the source text.</param>
internal readonly record struct Tag(TagKind Kind, int Start, int End, bool Closes)
{
    public Length Length { get; init; }
    public Color Color { get; init; }
    public float Align { get; init; }
    /// <summary>The id of a link.</summary>
    public string Id { get; init; } = "";
}
