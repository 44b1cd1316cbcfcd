using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.Shop;

/// <summary>What becomes of an ad, watched on the screen or not.</summary>
public sealed class AdTests : IDisposable
{
    private const string Placement = "Rewarded_Energy";

    private readonly BoardGame game = new();
    private readonly List<string> ended = [];
    private readonly AdService service = new();
    private readonly float before;

    public AdTests()
    {
        before = Energy;
        EventManager.SubscribeEventListener<RewardedAdHiddenEvent>(e => ended.Add(e.AdUnitId));
        Scenes.Spawn(new SceneObject("Ads") { Components = { service } });
    }

    public void Dispose() => game.Dispose();

    private float Energy => game.Wallet.GetBalance(CurrencyType.ENERGY);

    private void Begin(int mostPerDay = 9, bool isOn = true, bool hasId = true)
    {
        var unit = new RewardedAdUnit { AdUnitName = Placement, AdUnitId_Google_Dev = hasId ? "energy" : "", RewardType = "ENERGY", RewardValueInt = 25 };
        var config = new AdConfig { EnableAds = isOn, EnableRewardedAds = isOn, MaximumAdsPerDay = mostPerDay, RewardedAdUnits = { unit } };
        service.Owner.Add(new Starter(service.Initialize(config, "C001_M07", 0)));
        game.Player.Pass(2);
    }

    private void Show(string placement = Placement)
    {
        EventManager.TriggerEvent(new ShowRewardedAdUnitEvent(placement));
        // Others still hear of the request.
        Assert.Empty(ended);
        game.Player.Pass(0.5);
    }

    [Fact]
    public void PaysWhoeverWatchesToTheEnd()
    {
        Begin();
        Show();
        game.Player.Until(() => game.Player.Sees("All done"), 30);
        Assert.Equal(before, Energy);
        game.Player.Tap("All done");
        Assert.Equal((before + 25, "energy"), (Energy, ended.Single()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PaysNothingForAnAdThatIsClosedAndLetsThePlayerTryAgain(bool byKey)
    {
        Begin();
        Show();
        if (byKey)
            game.Player.PressKey(Key.Escape);
        else
            game.Player.Tap("Close");
        Assert.Equal((before, "energy"), (Energy, ended.Single()));

        ended.Clear();
        game.Player.Pass(2);
        Show();
        Assert.True(game.Player.Sees("Advertisement"));
    }

    /// <summary>The board waits for the end of an ad with its bubbles.</summary>
    [Theory]
    [InlineData("off")]
    [InlineData("too many")]
    [InlineData("unknown")]
    [InlineData("no id")]
    [InlineData("offline")]
    [InlineData("fails")]
    public void EveryRequestEnds(string reason)
    {
        game.Player.Phone.IsOnline = reason != "offline";
        Begin(reason == "too many" ? 0 : 9, reason != "off", reason != "no id");
        if (reason == "fails")
            service.Owner.Get<AdMediation>()!.FailsToDisplay = true;

        Show(reason == "unknown" ? "Rewarded_Soup" : Placement);

        Assert.Single(ended);
        Assert.False(game.Player.Sees("Advertisement"));
        Assert.Equal(before, Energy);
    }

    [Theory]
    [InlineData("C001_M06", false, false)]
    [InlineData("C001_M07", false, true)]
    [InlineData("C002_M01", false, true)]
    [InlineData("Soup", false, false)]
    [InlineData("", true, true)]
    public void AreOfferedFromAMissionOnAndAfterTheEndOfTheStory(string started, bool hasPassed, bool areOffered)
    {
        Begin();
        EventManager.SubscribeEventListener<CoreCheckIfCertainMissionPassedEvent>(e => e.Callback(hasPassed));
        if (started.Length > 0)
            EventManager.TriggerEvent(new CoreMissionStartedEvent(new MissionModel { MissionID = started }, new MissionState()));
        EventManager.TriggerEvent(new CoreStoryManagerInitializedEvent(new StoryModel()));
        Assert.Equal(areOffered, AdService.ShouldShowAds);
    }

    private sealed class Starter(System.Collections.IEnumerator steps) : Component
    {
        protected override void OnStarted() => Run(steps);
    }
}
