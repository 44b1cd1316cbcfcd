using Drennic.Events;
using Nimbara.Rewards;
using Nimbara.UI;
using Nimbara.UI.PopUps;

namespace Nimbara.Game.Tests.PopUps;

public sealed class PopupTemplateTests : IDisposable
{
    private readonly GameHarness game = GameHarness.Playing();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryKindOfPopUpOpensAndCloses()
    {
        var reward = new Reward(RewardType.ENERGY, 15);
        var failures = new List<string>();
        foreach (var kind in Enum.GetValues<PopupTemplateType>())
        {
            var logged = game.Player.LogLines.Count;
            EventManager.TriggerEvent(kind switch
            {
                PopupTemplateType.RewardPopup or PopupTemplateType.AlternateRewardPopup =>
                    new PopupShowEvent<RewardPopupData>(kind, popupData: new(new RewardPopupData(new RewardEvent(reward), false))),
                PopupTemplateType.LevelUpPopup =>
                    new PopupShowEvent<LevelUpPopupData>(kind, popupData: new(new LevelUpPopupData(false, 1, 2, 1, new RewardModel { Rewards = [reward] }))),
                _ => new PopupShowEvent(kind),
            });
            game.Player.Pass(0.5);
            var opened = Scenes.GetAll<PopupDisplay>().Count == 1;
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
            game.Player.Pass(0.5);
            if (!opened || Scenes.Get<PopupDisplay>() is not null || game.Player.LogLines.Skip(logged).Any(static line => line.Level >= LogLevel.Warning))
                failures.Add(kind.ToString());
        }

        Assert.Empty(failures);
    }

    /// <summary>While the rewards are shown, the balances wait for them.</summary>
    [Fact]
    public void ClaimingARewardLetsTheBalancesFollow()
    {
        var follows = new List<bool>();
        EventManager.SubscribeEventListener<CurrencySetUpdateViewsAutomaticallyEvent>(e => follows.Add(e.ShouldUpdateAutomatically));
        EventManager.TriggerEvent(new RewardEvent(new Reward(RewardType.ENERGY, 15), rewardPopupType: RewardManager.RewardPopupType.Alternate));
        game.Player.Pass(0.5);
        Assert.True(game.Player.Sees("x15"));
        game.Player.Tap("Claim");
        game.Player.Pass(0.5);
        Assert.Equal([false, true], follows);
        Assert.False(game.Player.Sees("x15"));
    }
}
