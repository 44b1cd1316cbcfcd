namespace Nimbara.UI.Look;

/// <summary>The game's text styles, for a canvas of 1080 units.</summary>
public static class TextStyles
{
    /// <summary>The name of the game.</summary>
    public static TextStyle Title { get; } = new(Weight.Bold, 132, 140, Spacing: -3);

    /// <summary>The name of a reward or a creature.</summary>
    public static TextStyle Moment { get; } = new(Weight.Bold, 84, 92, Spacing: -1.5f);

    /// <summary>The title of a screen.</summary>
    public static TextStyle Screen { get; } = new(Weight.Bold, 68, 76);

    /// <summary>The title of a pop-up.</summary>
    public static TextStyle PopUp { get; } = new(Weight.Bold, 56, 64);

    /// <summary>The title of a panel or a card.</summary>
    public static TextStyle Panel { get; } = new(Weight.Bold, 46, 54);

    /// <summary>Names in lists, and numbers on buttons.</summary>
    public static TextStyle Item { get; } = new(Weight.Bold, 38, 46, Tabular: true);

    public static TextStyle Button { get; } = new(Weight.SemiBold, 38, 46);

    /// <summary>A single big button.</summary>
    public static TextStyle BigButton { get; } = new(Weight.SemiBold, 52, 60);

    public static TextStyle Body { get; } = new(Weight.Regular, 36, 48);

    /// <summary>One line among others, as in settings.</summary>
    public static TextStyle Row { get; } = Body with { Weight = Weight.Medium };

    /// <summary>Timers, speakers, counts.</summary>
    public static TextStyle Label { get; } = new(Weight.SemiBold, 30, 38, Tabular: true);

    /// <summary>The smallest text, save the version label.</summary>
    public static TextStyle Small { get; } = new(Weight.Medium, 26, 34);

    public static TextStyle Version { get; } = new(Weight.Medium, 22, 28, Spacing: 2.5f);
}
