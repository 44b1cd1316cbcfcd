namespace Nimbara.UI.PopUps;

public sealed class IntroTemplate : Element
{
    public IntroTemplate() : base("Intro")
    {
        var current = new Picture { Fit = PictureFit.Cover };
        var last = new Picture { Fit = PictureFit.Cover };
        var proceed = new PushButton("Boots on") { At = Side.Bottom, Size = new(540, 146), Offset = new(0, 260), Label = { Style = TextStyles.BigButton } };
        var display = new PopupDisplay { AcceptButton = proceed, ButtonTextDisplay = proceed.Label };
        var slides = new IntroPopupView
        {
            Slides = [.. Enumerable.Range(1, 5).Select(static number => new IntroPopupSlide($"intro/slide_{number}"))],
            CurrentSlideImage = current, LastSlideImage = last, ContinueButton = proceed.Button,
        };
        proceed.Clicked.Add(display.AcceptClicked);
        Margin = 0;
        Components.Add(display);
        Components.Add(slides);
        Components.Add(new Shape { Fill = Palette.Ink, TakesTouches = true, RunsOn = true });
        Components.Add(new Button { Clicked = { slides.SkipSlide } });
        Children.Add(
        [
            new Element("Slide") { Margin = 0, Components = { current } },
            new Element("Slide before") { Margin = 0, Components = { last } },
            proceed,
        ]);
    }
}
