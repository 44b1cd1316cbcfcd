namespace Nimbara.UI.PopUps;

public sealed class CreditsTemplate : PopupFrame
{
    public CreditsTemplate()
    {
        Show(new Sheet("icons/info", "Who made this")
        {
            Body =
            {
                Children =
                {
                    new Element("Text")
                    {
                        Components = { new Label("""
                            <b>Nimbara</b> was made by a small weather office on a coast that we are not allowed to name.

                            <b>Letters</b> in Inter, by Rasmus Andersson
                            <b>Emoji</b> by Twitter and the friends of Twemoji, under CC BY 4.0
                            <b>Pictures</b> through Skia and HarfBuzz
                            <b>Window, sky and sound</b> through raylib

                            And thank you for looking up.
                            """) { Style = TextStyles.Body, Color = Palette.Text2, Fit = LabelFit.Height } },
                    },
                },
            },
        });
    }
}
