namespace Nimbara.Engine;

/// <summary>The look of a part of a text, with all tags around it applied.</summary>
internal readonly record struct TextFormat(TextStyle Style)
{
    public Weight Weight { get; init; } = Style.Weight;
    public bool Italic { get; init; } = Style.Italic;
    public bool Underlined { get; init; }
    public float Size { get; init; } = Style.Size;
    public TagKind? Casing { get; init; }
    /// <summary>Replaces the colour of the whole text.</summary>
    public Color? Color { get; init; }
    /// <summary>How far it is raised above the baseline.</summary>
    public float Rise { get; init; }

    /// <summary>The distance to the next baseline, if a line ends here.</summary>
    public Length? LineHeight { get; init; }
    /// <summary>The width of lines that begin here.</summary>
    public Length? Width { get; init; }
    public Length? Indent { get; init; }
    public float? Align { get; init; }

    /// <summary>The height of a line that contains only this text.</summary>
    public float Line => Size * (Style.Line > 0 ? Style.Line / Style.Size : 1.25f);

    public TextFormat With(Tag tag) => tag.Kind switch
    {
        TagKind.Bold => this with { Weight = Weight.Bold },
        TagKind.Italic => this with { Italic = true },
        TagKind.Underline => this with { Underlined = true },
        TagKind.Color => this with { Color = tag.Color },
        TagKind.Size => this with { Size = tag.Length.Of(Style.Size, Style.Size) },
        TagKind.Uppercase or TagKind.Lowercase or TagKind.Smallcaps => this with { Casing = tag.Kind },
        TagKind.Rise => this with { Rise = tag.Length.Of(Size, Size) },
        TagKind.LineHeight => this with { LineHeight = tag.Length },
        TagKind.Width => this with { Width = tag.Length },
        TagKind.Align => this with { Align = tag.Align },
        TagKind.Indent => this with { Indent = tag.Length },
        _ => this,
    };
}
