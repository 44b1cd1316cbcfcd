namespace Nimbara.UI.Look;

/// <summary>A switch with what it is for. The whole row can be tapped.</summary>
public sealed class ToggleRow : Element
{
    private const float Slide = 0.16f;

    private readonly SwitchSurface surface = new();
    private readonly Label label;

    /// <param name="text">What is on or off.</param>
    /// <param name="note">A line below it.</param>
    public ToggleRow(string text, string note = "") : base(text)
    {
        MinSize = new Vector2(0, 104);
        label = new Label(text) { Style = TextStyles.Row, Color = Palette.Text, Fit = LabelFit.Height };
        var words = new Element("Words")
        {
            Grow = 1, Components = { new Column { Spacing = 2, FitHeight = true, Stretch = true } },
            Children = { new Element { Components = { label } } },
        };
        if (note.Length > 0)
            words.Children.Add(new Element { Components = { new Label(note) { Style = TextStyles.Small, Color = Palette.Text2, Fit = LabelFit.Height } } });
        Components.Add(Toggle);
        Components.Add(new Row { Spacing = 32, Align = Side.Left, FitHeight = true });
        Children.Add([words, new Element("Switch") { Size = new(120, 68), Components = { surface } }]);
        Toggle.StateChanged += Follow;
        Toggle.Changed += static isOn => Sounds.Play(isOn ? "toggle[on]" : "toggle[off]");
    }

    public Toggle Toggle { get; } = new();

    private void Follow(ControlState state)
    {
        surface.IsUsable = state != ControlState.Off;
        label.Color = surface.IsUsable ? Palette.Text : Palette.TextOff;
        var position = Toggle.IsOn ? 1 : 0;
        Tweens.Kill(surface);
        // The knob moves only under the player's hand; when the game sets the switch, it jumps.
        if (state is ControlState.Hover or ControlState.Pressed)
            Tweens.To(() => surface.Position, value => surface.Position = value, position, Slide).Owner(surface).RealTime();
        else
            surface.Position = position;
    }
}
