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
                            <b>Handwriting</b> in Caveat, by Pablo Impallari
                            <b>Emoji</b> from Twemoji, by Twitter, under CC BY 4.0
                            <b>Words in their place</b> through HarfBuzz
                            <b>Pictures</b> through Skia, Svg.Skia and ExCSS
                            <b>Giants</b> through SharpGLTF
                            <b>Window, sky and sound</b> through raylib
                            <b>Saved games</b> through protobuf-net
                            <b>All of it</b> on .NET

                            Their licences lie beside the game, in THIRD-PARTY.md.

                            And thank you for looking up.
                            """) { Style = TextStyles.Body, Color = Palette.Text2, Fit = LabelFit.Height } },
                    },
                },
            },
        });
    }
}
