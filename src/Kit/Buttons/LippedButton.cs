namespace Nimbara.UI.Look;

/// <summary>A button with depth: its face drops onto its lip while it is pressed, and its colours tell what it can do.</summary>
public abstract class LippedButton : Element
{
    private const float PressTime = 0.08f;
    private const float ReleaseTime = 0.16f;

    private readonly ButtonSurface surface;
    private readonly List<Graphic> inks = [];

    private protected LippedButton(string name, ButtonTone tone, bool round = false) : base(name)
    {
        surface = new ButtonSurface { Round = round, TakesTouches = true };
        Components.Add(surface);
        Components.Add(Button);
        Children.Add(Face);
        Tone = tone;
        Button.StateChanged += Follow;
        Button.Clicked.Add(BeHeard);
    }

    public Button Button { get; } = new();

    /// <summary>What a click does.</summary>
    public ActionList Clicked => Button.Clicked;

    public ButtonTone Tone { get; set { field = value; Show(Button.State); } }

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    /// <summary>What a click sounds like; empty for a button whose action is heard itself.</summary>
    public string Sound { get; init; } = "button-tap";

    /// <summary>Carries what stands on the button, and drops with it.</summary>
    private protected Element Face { get; } = new("Face") { AnchorMin = new(0, ButtonSurface.LipShare), AnchorMax = Vector2.One };

    /// <summary>Keeps a text or an icon in the colour that can be read on the face.</summary>
    private protected void Ink(Graphic graphic)
    {
        inks.Add(graphic);
        graphic.Color = surface.Tone.Text;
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
        foreach (var ink in inks)
            ink.Color = tone.Text;
    }

    private void Sink(float drop)
    {
        surface.Drop = drop;
        Face.Offset = new Vector2(0, -drop * Height * ButtonSurface.LipShare);
    }

    private void BeHeard()
    {
        if (Sound.Length > 0)
            Sounds.Play(Sound);
    }
}
