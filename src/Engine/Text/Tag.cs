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

/// <summary>A tag that is well formed; whether it counts is known when its partner is found.</summary>
/// <param name="Start">Its place in the source.</param>
internal readonly record struct Tag(TagKind Kind, int Start, int End, bool Closes)
{
    public Length Length { get; init; }
    public Color Color { get; init; }
    public float Align { get; init; }
    /// <summary>What a link names.</summary>
    public string Id { get; init; } = "";
}
