namespace Nimbara.UI.Look;

/// <summary>The colours of a button: its face, the lip below, the light along the upper edge, and what stands on it.</summary>
public sealed record ButtonTone(Color Face, Color Lip, Color Light, Color Text)
{
    /// <summary>For the main action; at most one in a view.</summary>
    public static ButtonTone Yellow { get; } = new(Palette.Yellow, Palette.YellowLip, Palette.YellowLight, Palette.Text);

    public static ButtonTone White { get; } = new(Color.White, Color.Hex("BFD4D8"), Color.White, Palette.Text);
    public static ButtonTone Teal { get; } = new(Palette.Teal, Palette.TealLip, Color.Hex("49B3AE"), Color.White);
    public static ButtonTone Red { get; } = new(Palette.Red, Palette.RedLip, Color.Hex("F07A63"), Color.White);
    public static ButtonTone Ink { get; } = new(Palette.Ink2, Color.Hex("0B2230"), Color.Hex("34657C"), Color.White);

    /// <summary>Words alone, for what is least likely to be wanted.</summary>
    public static ButtonTone Quiet { get; } = new(Color.Clear, Color.Clear, Color.Clear, Palette.Teal);

    public static ButtonTone Off { get; } = new(Palette.Off, Color.Hex("AABDC2"), Palette.Off, Palette.TextOff);
}
