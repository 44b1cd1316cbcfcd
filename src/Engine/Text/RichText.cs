namespace Nimbara.Engine;

/// <summary>A text as it reads, with the stretches that look alike, in order and without gaps.</summary>
internal sealed record RichText(string Plain, IReadOnlyList<TextSpan> Spans, IReadOnlyList<LinkSpan> Links);

internal readonly record struct TextSpan(int Start, int End, TextFormat Format);

internal readonly record struct LinkSpan(int Start, int End, string Id);
