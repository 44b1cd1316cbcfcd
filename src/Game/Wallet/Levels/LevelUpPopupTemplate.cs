public sealed class LevelUpPopupTemplate : PopupFrame
{
    public LevelUpPopupTemplate()
    {
        var bar = new ProgressBar { Fill = Palette.Coral, Light = Color.Hex("FFC6BA") };
        var count = new Label { Style = TextStyles.Label, Color = Palette.Text2, Align = Side.Center };
        var progress = new Element("Progress")
        {
            Components = { new Column { Spacing = 12, Stretch = true, FitHeight = true } },
            Children = { new Element("Bar") { Size = new(0, 24), Components = { bar } }, new Element("Count") { Size = new(0, 40), Components = { count } } },
        };
        var accept = new PushButton("Okay");
        var card = new DialogCard("items/experience", "", "") { Children = { progress, accept } };
        Show(card, accept);
        Components.Add(new LevelUpPopupView
        {
            LevelText = card.Title, LevelUpPanel = card.Text.Owner, Note = card.Text, ProgressPanel = progress, Rewards = card.Details,
            ProgressBar = new ProgressionBarView { FillBar = bar, ProgressionText = count },
        });
    }
}
