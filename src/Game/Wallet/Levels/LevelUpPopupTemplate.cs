public sealed class LevelUpPopupTemplate : PopupFrame
{
    public LevelUpPopupTemplate()
    {
        var next = new NextLevel();
        Show(next, next.Level, next.Okay);
        var moment = new LevelUpMoment { Claimed = Display.AcceptClicked };
        Children.Add(moment);
        Components.Add(new LevelUpPopupView { ProgressPanel = next, LevelUpPanel = moment });
    }
}
