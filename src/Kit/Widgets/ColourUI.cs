namespace Nimbara.UI.Util;

/// <summary>Gives several graphics the same colour.</summary>
public sealed class ColourUI : Component
{
    public bool IsEnabled { get; set; } = true;

    public List<Graphic> Graphics { get; init; } = [];

    public void SetColour(Color color)
    {
        if (!IsEnabled)
            return;
        foreach (var graphic in Graphics)
            graphic.Color = color;
    }
}
