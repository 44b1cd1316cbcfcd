namespace Nimbara.Engine;

/// <summary>Everything about a text that can change without a new layout.</summary>
internal readonly record struct TextInk(Color Color)
{
    /// <summary>Colours of single characters, which override the text's own. May be shorter than the text.</summary>
    public IReadOnlyList<Color?> Characters { get; init; } = [];

    public Border Contour { get; init; }

    public int VisibleCharacters { get; init; } = int.MaxValue;

    public Color At(int character, TextFormat format)
    {
        var own = character < Characters.Count ? Characters[character] : null;
        return (own ?? format.Color) is { } color ? color.At(color.A * Color.A) : Color;
    }
}
