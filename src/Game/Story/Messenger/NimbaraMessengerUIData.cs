namespace Nimbara.Story;

/// <summary>Two sets of colours that messages in a row take turns with.</summary>
public sealed class NimbaraMessengerUIData
{
    public Color PrimaryTextBoxColor { get; init; } = Color.White;

    public Color PrimaryTextBoxTextColor { get; init; } = Color.White;

    public Color AltTextBoxColor { get; init; } = Color.White;

    public Color AltTextBoxTextColor { get; init; } = Color.White;

    public Color GetTextBoxColor(int count) => int.IsOddInteger(count) ? AltTextBoxColor : PrimaryTextBoxColor;

    public Color GetTextBoxTextColor(int count) => int.IsOddInteger(count) ? AltTextBoxTextColor : PrimaryTextBoxTextColor;
}
