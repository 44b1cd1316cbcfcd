using System.Numerics;

namespace Nimbara.Engine;

public enum LabelFit
{
    /// <summary>The text is set into the element as it is.</summary>
    None,
    /// <summary>The element takes the height of the text.</summary>
    Height,
    /// <summary>The element takes width and height of the text; <see cref="Label.MaxWidth"/> wraps it.</summary>
    Both,
    /// <summary>The text shrinks until it fits, down to <see cref="Label.SmallestSize"/>.</summary>
    Shrink,
}

/// <summary>
/// Text with tags: br, b, i, u, color, size, uppercase, smallcaps, lowercase, link, voffset, line-height, width,
/// align, indent. Unknown or unclosed tags are drawn as text.
/// </summary>
public sealed partial class Label : Graphic
{
    public static TextStyle DefaultStyle { get; } = new(Weight.Regular, 36, 48);

    public Label() { }

    public Label(string text) => Text = text;

    public string Text { get; set; } = "";

    public TextStyle Style { get; set; } = DefaultStyle;

    /// <summary>Where the text stands in the element, see <see cref="Side"/>.</summary>
    public Vector2 Align { get; set; } = Side.Left;

    public bool Wraps { get; set; } = true;

    public LabelFit Fit { get; set; }

    public float SmallestSize { get; set; } = 20;

    public float MaxWidth { get; set; } = float.PositiveInfinity;

    /// <summary>Draws tags as they stand, for what players typed.</summary>
    public bool Literal { get; set; }

    public Border Contour { get; set; }

    /// <summary>How many characters are shown; the rest keeps its place.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>The size that the text takes within a width.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity) => throw new NotImplementedException();

    public int LineCount => throw new NotImplementedException();

    /// <summary>The text as it reads, without tags.</summary>
    public string PlainText => throw new NotImplementedException();

    public IReadOnlyList<TextLink> Links => throw new NotImplementedException();

    /// <summary>The link under a point of the screen, or null.</summary>
    public TextLink? LinkAt(Vector2 screenPoint) => throw new NotImplementedException();

    /// <summary>Recolours characters of the plain text until the text changes.</summary>
    public void ColorCharacters(int from, int count, Color color) => throw new NotImplementedException();

    protected override void Paint(Painter painter) => throw new NotImplementedException();
}

/// <summary>A link of a text: what its tag names, the words it covers, and where they stand in the element.</summary>
public sealed record TextLink(string Id, string Text, IReadOnlyList<Rect> Places);
