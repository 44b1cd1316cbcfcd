namespace Nimbara.UI.PopUps;

public sealed class FeedbackTemplate : PopupFrame
{
    public FeedbackTemplate()
    {
        var good = new PushButton("Yes") { Size = new(0, 120), Grow = 1, Icon = "icons/thumb_up" };
        var bad = new PushButton("No", ButtonTone.White) { Size = new(0, 120), Grow = 1, Icon = "icons/thumb_down" };
        var help = new PushButton("Talk to us") { Active = false };
        var close = new PushButton("Later", ButtonTone.Quiet) { Size = new(0, 96) };
        var answers = new Element("Answers") { Size = new(0, 120), Components = { new Row { Spacing = 24, Stretch = true } }, Children = { good, bad } };
        good.Clicked.Add(TakeAnswer);
        bad.Clicked.Add(TakeAnswer);
        var card = new DialogCard("characters/penny_happy", "How are we doing?", "")
        {
            Children = { answers, help, close },
        };
        bad.Clicked.Add(() => card.Picture.Key = "characters/penny_worried");
        Show(card, close);
        Components.Add(new FeedbackPopup
        {
            InitialText = "Are you having a good time with the giants?",
            HappyText = "Wonderful! I’ve told them. One of them blushed.",
            UnhappyText = HelpDeskManager.ENABLED
                ? "Oh dear. Tell us what went wrong. Jane writes down every word, and Magnus reads it."
                : "Oh dear. Thank you for saying so. Magnus has gone to fetch his tools.",
            PositiveButton = good.Button, NegativeButton = bad.Button, GetHelpButton = help.Button,
            ActionButtonText = close.Label, DescriptionText = card.Text,
        });

        void TakeAnswer()
        {
            answers.Active = false;
            close.Tone = ButtonTone.White;
        }
    }
}
