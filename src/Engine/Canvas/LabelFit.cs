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
