namespace Nimbara.UI.Look;

/// <summary>The game's colours. White never stands on yellow, and a glow over a dark ground is never yellow.</summary>
public static class Palette
{
    /// <summary>Cells of the HUD (at 86 %), the dimming layer, dark bars.</summary>
    public static Color Ink { get; } = Color.Hex("0F2C3B");

    /// <summary>Dark cards, dark round buttons.</summary>
    public static Color Ink2 { get; } = Color.Hex("1B4357");

    /// <summary>Main text, and the line round items and people.</summary>
    public static Color Text { get; } = Color.Hex("12303F");

    public static Color Text2 { get; } = Color.Hex("46626F");

    /// <summary>Text on dark grounds.</summary>
    public static Color TextOnDark { get; } = Color.White;

    public static Color Text2OnDark { get; } = Color.Hex("DCEFF0");

    /// <summary>Panels and cards; also the glow on dark grounds.</summary>
    public static Color Foam { get; } = Color.Hex("F6FBFA");

    /// <summary>Picture wells and the ground of the chat.</summary>
    public static Color Mist { get; } = Color.Hex("DFEDED");

    /// <summary>Empty tracks, and the frames of what can be written on.</summary>
    public static Color Rule { get; } = Color.Hex("C3D8DB");

    /// <summary>Round cards, and between the parts of a panel.</summary>
    public static Color Hairline { get; } = Color.Hex("CFE0E2");

    /// <summary>The one thing to press, selection, progress.</summary>
    public static Color Yellow { get; } = Color.Hex("FFC933");

    public static Color YellowLip { get; } = Color.Hex("E2930F");
    public static Color YellowLight { get; } = Color.Hex("FFE389");

    /// <summary>The second action, and links.</summary>
    public static Color Teal { get; } = Color.Hex("1A7B79");

    public static Color TealLip { get; } = Color.Hex("146566");

    /// <summary>Experience.</summary>
    public static Color Coral { get; } = Color.Hex("FF7F6E");

    /// <summary>Missions beside the story.</summary>
    public static Color Violet { get; } = Color.Hex("7E5BD9");

    public static Color VioletLight { get; } = Color.Hex("C9B6FF");

    /// <summary>Badges, errors, and actions that destroy.</summary>
    public static Color Red { get; } = Color.Hex("CF3B27");

    public static Color RedLip { get; } = Color.Hex("A12A1B");

    /// <summary>Present, done.</summary>
    public static Color Ok { get; } = Color.Hex("23804F");

    public static Color OkGround { get; } = Color.Hex("BFEBCD");

    /// <summary>What cannot be used.</summary>
    public static Color Off { get; } = Color.Hex("C9D7DA");

    public static Color TextOff { get; } = Color.Hex("3F5A66");

    public static Color Shade { get; } = Color.Hex("08202D");
}
