using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>The layout of new texts, and of texts whose width changes.</summary>
[MemoryDiagnoser]
public class TextBenchmarks
{
    private const string Paragraph =
        "The sky over the harbour is <b>quiet</b> today. Have a look at <color=#1A7B79><link=\"map\">the map of your town</link></color> "
        + "before the rain comes, and take the lamp with you: it gets dark early under a creature of that size.";

    private readonly ShapedText shaped = TextCache.Get(Paragraph, Label.DefaultStyle, literal: false);
    private int count;

    [Benchmark]
    public float NewTimer() => new ShapedText(RichTextParser.Parse($"{++count / 60:00}:{count % 60:00}", Label.DefaultStyle, literal: false)).Unwrapped.Size.X;

    [Benchmark]
    public int NewParagraph() => new ShapedText(RichTextParser.Parse(Paragraph, Label.DefaultStyle, literal: false)).Runs.Count;

    [Benchmark]
    public float NewWidth() => new TextBlock(shaped, 600 + ++count % 300).Size.Y;
}
