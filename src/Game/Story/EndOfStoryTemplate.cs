namespace Nimbara.Story;

/// <summary>The end of the story so far: the whole office has come out for a picture.</summary>
public sealed class EndOfStoryTemplate : PopupFrame
{
    /// <summary>The seconds between two people who pop up.</summary>
    private const float Haste = 0.09f;

    private static readonly string[] back = ["magnus", "jane", "wolf", "adair", "mandy"];
    private static readonly string[] front = ["rohan", "april", "player", "penny", "caleb", "sal"];

    public EndOfStoryTemplate()
    {
        var title = new Words("Congratulations!", TextStyles.Screen, Palette.Text);
        var text = new Words("The lamp stays lit. There is more coming in from the sea.", TextStyles.Body, Palette.Text2) { Label = { Align = Side.Top } };
        var okay = new PushButton("Okay") { Size = new(0, 138), Label = { Style = TextStyles.BigButton } };
        var panel = new Panel("End of story")
        {
            Size = new(984, 0), Components = { new Column { Padding = new(32, 32, 32, 52), Spacing = 36, Stretch = true, FitHeight = true } },
            Children =
            {
                Photograph(),
                title,
                new Element("Text") { Components = { new Column { Padding = new(40, 0), Stretch = true, FitHeight = true } }, Children = { text } },
                okay,
            },
        };
        Show(panel, title.Label, okay, text.Label);
        // It plays on when the player has closed this.
        Components.Add(new LifecycleEventForwarder { OnEnabledEvent = { static () => AudioManager.TurnBackgroundMusicTo("music-ending") } });
    }

    private static Element Photograph()
    {
        var white = new Shape { Color = Color.Clear };
        var flash = new WhiteFlashOnEnable(white) { ManualMode = true, TotalFlashTime = 0.5f };
        var photo = new Element("Photograph")
        {
            Size = new(0, 900),
            Components = { new Shape { Corner = 32, Fill = new Fill.Linear(90, (0, Color.Hex("2F7C93")), (0.5f, Color.Hex("7DB9B4")), (0.85f, Color.Hex("FFD2A6"))) }, new Mask() },
            Children =
            {
                new Isobars(0.24f),
                new Element("Giant") { At = Side.Top, Size = new(600), Offset = new(20, 40), Components = { new Picture("creatures/bubbleback") } },
            },
        };
        AddRow(photo, back, 232, 172, 176, delay: 0.3f);
        var last = AddRow(photo, front, 250, 154, -14, delay: 0.3f + back.Length * Haste);
        last.OnCompleted.Add(flash.PlayAnimation);
        last.OnCompleted.Add(static () => Sounds.Play("shutter"));
        photo.Children.Add(new Element("Flash") { Margin = 0, Components = { white, flash } });
        return photo;
    }

    /// <summary>They pop up one after another.</summary>
    /// <returns>The last one.</returns>
    private static TweenScale AddRow(Element photo, string[] people, float size, float step, float height, float delay)
    {
        TweenScale? arrival = null;
        foreach (var (i, person) in people.Index())
        {
            arrival = new TweenScale { ActivateOnEnable = true, StartingValue = 0, Duration = 0.3f, DelayBeforeStart = delay + i * Haste, Curve = Ease.OutBack };
            photo.Children.Add(new Element(person)
            {
                At = Side.Bottom, Size = new(size), Offset = new((i - (people.Length - 1) / 2f) * step, height), Components = { new Picture($"characters/{person}_happy"), arrival },
            });
        }

        return arrival!;
    }
}
