namespace Nimbara.UI.Look;

/// <summary>A button that reads something: <c>new PushButton("Claim") { At = Side.Bottom, Clicked = { Claim } }</c>.</summary>
public sealed class PushButton : Element
{
    private const float PressTime = 0.08f;
    private const float ReleaseTime = 0.16f;

    private readonly ButtonSurface surface = new() { TakesTouches = true };
    private readonly Element face;

    public PushButton(string text, ButtonTone? tone = null) : base(text)
    {
        Size = new Vector2(560, 120);
        Label = new Label(text) { Style = TextStyles.Button, Align = Side.Center, Fit = LabelFit.Shrink };
        face = new Element { Margin = new Edges(28, 0), Components = { Label } };
        Components.Add(surface);
        Components.Add(Button);
        Children.Add(face);
        Button.StateChanged += Follow;
        Tone = tone ?? ButtonTone.Yellow;
    }

    public Button Button { get; } = new();

    public Label Label { get; }

    /// <summary>What a click does.</summary>
    public ActionList Clicked => Button.Clicked;

    public ButtonTone Tone { get; set { field = value; Show(Button.State); } }

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    private void Follow(ControlState state)
    {
        Show(state);
        var (drop, scale, time) = state == ControlState.Pressed ? (1, 0.97f, PressTime) : (0, 1, ReleaseTime);
        Tweens.Kill(surface);
        Tweens.To(() => surface.Drop, Sink, drop, time).Owner(surface).RealTime();
        this.ScaleTo(scale, time).Owner(surface).RealTime();
    }

    private void Show(ControlState state)
    {
        var tone = state == ControlState.Off ? ButtonTone.Off : Tone;
        surface.Tone = state == ControlState.Hover ? tone with { Face = Color.Mix(tone.Face, Color.White, 0.04f) } : tone;
        Label.Color = tone.Text;
    }

    private void Sink(float drop)
    {
        surface.Drop = drop;
        var lip = ButtonSurface.LipOf(Height);
        face.Offset = new Vector2(0, lip * (0.5f - drop));
    }
}
