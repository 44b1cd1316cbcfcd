namespace Nimbara.Tutorial;

/// <summary>Lies over everything that can be pointed at.</summary>
public sealed class TutorialLayer : Element
{
    public const string Key = "TutorialView";

    /// <summary>The text is set larger than it is shown, which makes its heading small beside it.</summary>
    private const float TextScale = 0.6f;

    private static readonly Vector2 boxSize = new(948, 188);

    public TutorialLayer() : base("Tutorial")
    {
        var shade = new Shape { Fill = Palette.Ink, Color = Color.White.At(0.52f), TakesTouches = true, RunsOn = true };
        var (finger, face) = (new Picture("tutorial/finger"), new Picture());
        var fingertip = new Vector2(74, 216) / 256;
        var text = new Label { Style = new TextStyle(Weight.SemiBold, 64, 82), Color = Color.White, Align = Side.Left, Fit = LabelFit.Shrink };
        var speaker = new Speaker { SpeakerImage = face, ShowSpeakerOnAwake = true };
        var (window, partner) = (new DarkWindow(shade), new DarkWindow(shade) { Active = false });
        var darkening = new Element("Darkening") { Margin = 0, Components = { shade } };
        var speakerBox = new Element("Speaker")
        {
            At = Side.Left, Size = new(168), Offset = new(12, 0), Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Mist, Border = new(6, Color.White) }, new Mask() },
            Children = { new Element("Face") { Margin = new(12, 18, 12, -4), Components = { face, speaker } } },
        };
        var words = (boxSize - new Vector2(240, 20)) / TextScale;
        var view = new TutorialView
        {
            TopInstructionPositionTransform = new Element("Top") { At = Side.Top, Offset = new(0, -566) },
            // Above the map's cards, and above what the board says of an item.
            BottomInstructionPositionTransform = new Element("Bottom") { At = Side.Bottom, Offset = new(0, 522) },
            Darkness = new Element("Darkness") { Margin = 0, Active = false, Children = { darkening, partner, window } },
            InverseMask = window, PartnerMask = partner, DarkenImage = shade,
            // The fingertip is the origin.
            Finger = new Element("Finger")
            {
                At = Side.BottomLeft, Size = new(190), Pivot = fingertip, Active = false, Children = { new Element("Hand") { Margin = 0, Pivot = fingertip, Components = { finger } } },
            },
            FingerImage = finger,
            Arrow = new Element("Arrow")
            {
                At = Side.BottomLeft, Size = new(150), Pivot = new(0.5f, 1), Active = false,
                Children = { new Element("Sign") { Size = new(150), Components = { new Picture("tutorial/arrow"), new Drift(height: 16, seconds: 1.2f) } } },
            },
            Instruction = new Element("Instruction")
            {
                At = Side.Center, Size = boxSize, Active = false,
                Components = { new Shape { Corner = 44, TakesTouches = true, Fill = Color.Hex("12303F"), Border = new(3, Color.Hex("3E6577")), Shadow = new(new(0, -12), 18, Palette.Shade.At(0.45f)) }, new PopIn() },
                Children = { speakerBox, new Element("Words") { At = Side.Left, Size = words, Offset = new(204, 0), LocalScale = new(TextScale), Components = { text } } },
            },
            InstructionText = text, Speaker = speaker, SpeakerBox = speakerBox,
        };
        darkening.Components.Add(new Beside(view));
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Tutorial });
        Components.Add(view);
        Children.Add([view.TopInstructionPositionTransform, view.BottomInstructionPositionTransform, view.Darkness, view.Arrow, view.Instruction, view.Finger]);
    }
}
