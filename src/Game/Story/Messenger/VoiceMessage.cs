namespace Nimbara.Story;

/// <summary>What a voice message looks like.</summary>
public sealed class VoiceMessage : Element
{
    public VoiceMessage() : base("Voice message")
    {
        Size = new Vector2(470, 96);
        var play = Face("icons/play");
        var pause = Face("icons/pause");
        var wave = new VoiceWave();
        var length = new Label { Style = TextStyles.Small, Color = Palette.Text2, Align = Side.Right };
        var voice = new MessageCapsuleAudioComponent { PlayImageObject = play, PauseImageObject = pause, AudioProgressFill = wave, LengthText = length };
        Components.Add(voice);
        Children.Add(
        [
            new Element("Play")
            {
                At = Side.Left, Size = new(88, 88),
                Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Teal, TakesTouches = true }, new Button { Clicked = { voice.AudioMessageButtonOnClick } } },
                Children = { play, pause },
            },
            new Element("Wave") { Margin = new(110, 20, 80, 20), Components = { wave } },
            new Element("Length") { At = Side.Right, Size = new(70, 40), Components = { length } },
        ]);
    }

    private static Element Face(string icon) => new(icon) { Size = new(48, 48), Components = { new Picture(icon) } };
}
