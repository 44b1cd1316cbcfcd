namespace Nimbara.Game.Tests.PopUps;

public sealed class PopupTemplateTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    public void Dispose() => game.Dispose();

    /// <summary>Those that show data are opened by the tests of their features.</summary>
    [Fact]
    public void EveryKindOfPopUpOpensAndCloses()
    {
        var failures = new List<string>();
        foreach (var kind in Enum.GetValues<PopupTemplateType>())
        {
            var request = new PopupShowEvent(kind);
            if (PopupTemplates.All.Single(template => template.TemplateType == kind).Read(request) is null)
                continue;
            var logged = game.Player.LogLines.Count;
            EventManager.TriggerEvent(request);
            game.Player.Pass(0.5);
            var opened = Scenes.GetAll<PopupDisplay>().Count == 1;
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
            game.Player.Pass(0.5);
            if (!opened || Scenes.Get<PopupDisplay>() is not null || game.Player.LogLines.Skip(logged).Any(static line => line.Level >= LogLevel.Warning))
                failures.Add(kind.ToString());
        }

        Assert.Empty(failures);
    }

    [Fact]
    public void TheLevelTellsHowFarItIsToTheNext()
    {
        EventManager.TriggerEvent(new PopupShowEvent<LevelUpPopupData>(PopupTemplateType.LevelUpPopup, buttonText: "Okay",
            popupData: new(new LevelUpPopupData(false, 23, 60, 4, new RewardModel { Rewards = [new Reward(RewardType.ENERGY, 15)] }))));
        game.Player.Pass(0.5);
        Assert.True(game.Player.Sees("For level 5") && game.Player.Sees("23/60") && game.Player.Sees("x15"));
        game.Player.Tap("Okay");
        game.Player.Pass(0.5);
        Assert.False(game.Player.Sees("For level 5"));
    }

    [Fact]
    public void OnlyWhoSkipsTheStoryIsNotAskedAgain()
    {
        Assert.True(IsAskedAgainAfter(() => game.Player.PressKey(Key.Escape)));
        Assert.True(IsAskedAgainAfter(static () => EventManager.TriggerEvent(new PopupCloseAllPopupsEvent())));
        Assert.False(IsAskedAgainAfter(() => game.Player.Tap("Skip it")));

        bool IsAskedAgainAfter(Action leave)
        {
            EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.SkipStoryWarningPopup));
            game.Player.Pass(0.5);
            game.Player.Tap("Don’t ask again");
            leave();
            game.Player.Pass(0.5);
            return GameStateManager.Instance!.StoryState.showSkipWarning;
        }
    }
}
