namespace Nimbara.Game.Tests.Events;

public sealed class CatalogueTests : IDisposable
{
    private readonly List<object> heard = [];

    public CatalogueTests() => EventManager.ClearAllEvents();

    public void Dispose() => EventManager.ClearAllEvents();

    [Fact]
    public void HearsAnEventOnlyAsItself()
    {
        Hear<CurrencyUpdatedEvent>();
        Hear<EnergyUpdatedEvent>();
        var energy = new EnergyUpdatedEvent(new CurrencyModel(), 40, null, null);

        EventManager.TriggerEvent(energy);

        Assert.Equal([(typeof(EnergyUpdatedEvent), energy)], heard);
    }

    [Fact]
    public void HearsAPopupWithDataAsAPopup()
    {
        Hear<PopupShowEvent>();

        EventManager.TriggerEvent(new PopupShowEvent<string>(PopupTemplateType.NewsPopup, popupData: new("good news")));

        var (_, request) = Assert.IsType<(Type, PopupShowEvent)>(Assert.Single(heard));
        Assert.Equal(PopupTemplateType.NewsPopup, request.Template);
        Assert.Equal("good news", Assert.IsType<PopupShowEvent<string>>(request).PopupData?.Data);
        Assert.True(request.ShowModal && request.UseSafeArea && request.PlayAnimationOnOpen && !request.PlayAnimationOnClose);
    }

    [Fact]
    public void LiftsTheCurrencyDisplaysOfRewardsThatAreSeen()
    {
        using var player = new HeadlessPlayer();
        UI.AnimateToViewOnReward Icon(RewardType type, bool active = true)
        {
            var icon = new UI.AnimateToViewOnReward { RewardType = type };
            Scenes.Spawn(new SceneObject { Active = active, Components = { icon } });
            return icon;
        }

        var gone = Icon(RewardType.PREMIUM);
        gone.Owner.Destroy();

        var lifted = new CurrencyLocationsToTopEvent([Icon(RewardType.XP), Icon(RewardType.ENERGY, active: false), gone, Icon(RewardType.XP)]);

        Assert.Equal([RewardType.XP, RewardType.XP], lifted.RewardTypes);
    }

    private void Hear<T>() where T : class, IEvent => EventManager.SubscribeEventListener<T>(e => heard.Add((typeof(T), e)));
}
