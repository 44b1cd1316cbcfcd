namespace Nimbara.Engine;

/// <summary>A text without its tags, and the formats that they give to its parts, in order and without gaps.</summary>
internal sealed record RichText(string Plain, IReadOnlyList<TextSpan> Spans, IReadOnlyList<LinkSpan> Links, bool IsLiteral = false);

internal readonly record struct TextSpan(int Start, int End, TextFormat Format);

internal readonly record struct LinkSpan(int Start, int End, string Id);
