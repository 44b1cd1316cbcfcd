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

                            <b>Letters</b> in Inter, by Rasmus Andersson, and Caveat, by Pablo Impallari
                            <b>Emoji</b> by Twitter and the friends of Twemoji, under CC BY 4.0
                            <b>Pictures</b> through Skia, HarfBuzz and Svg.Skia with ExCSS
                            <b>Giants</b> through SharpGLTF
                            <b>Window, sky and sound</b> through raylib
                            <b>Saved games</b> through protobuf-net
                            <b>All of it</b> on .NET

                            Their licences are in the folder of the game, in the file THIRD-PARTY.md.

                            And thank you for looking up.
                            """) { Style = TextStyles.Body, Color = Palette.Text2, Fit = LabelFit.Height } },
                    },
                },
            },
        });
    }
}
