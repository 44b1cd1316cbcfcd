namespace Nimbara.Game.Tests.Debug;

public sealed class LoadMenuTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly LoadGamePopup menu = new LoadMenu().PopUp;
    private readonly List<string> told = [];

    public LoadMenuTests()
    {
        EventManager.ClearAllEvents();
        menu.DebugMenu = new SceneObject("Debug layer");
        menu.LoadOptions([InitGameState.CONTINUE_GAME, InitGameState.NEW_GAME, "First giant"]);
        menu.OnLoadOption += told.Add;
        EventManager.SubscribeEventListener<StartSimulatorEvent>(_ => told.Add("simulator"));
        Scenes.Spawn(new SceneObject { Components = { new LocalSettingsManager() }, Children = { menu.DebugMenu } });
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { menu.Owner } });
        menu.Owner.Active = true;
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheSimulatorStartsBeforeItsNewGame()
    {
        menu.Dropdown.Value = 2;
        player.Tap("Load");
        player.Tap("Run simulation");
        Assert.Equal(["First giant", "simulator", "New Game"], told);
    }

    [Fact]
    public void EachSwitchChangesItsOwnSettingAlone()
    {
        Assert.False(menu.DebugMenu!.Active);
        player.Tap("Debug menu");
        Assert.True(menu.DebugMenu.Active && LocalSettingsManager.Instance!.DebugEnabled);

        player.Tap("Development content");
        Assert.True(PrefsUtil.GetBool(PrefsUtil.DEV_STORY));
        player.Tap("Development content");
        Assert.False(PrefsUtil.GetBool(PrefsUtil.DEV_STORY));

        var showed = GameParameters.Current.ShowTutorial;
        player.Tap("Tutorial");
        Assert.NotEqual(showed, GameParameters.Current.ShowTutorial);
        player.Tap("Tutorial");
        player.Tap("Development shop");
        Assert.True(GameParameters.Current.EnableDevelopmentShop);
        player.Tap("Development shop");
        Assert.False(GameParameters.Current.EnableDevelopmentShop);
    }

    [Fact]
    public void WhoStaysHereAfterAllStartsWhereThePhoneIs()
    {
        var place = menu.SpoofLocationViewObject!;
        place.InitializeWithoutMapManager(new LocationSpooferModel { Locations = [new() { Name = "Harbour", Latitude = 51.5, Longitude = -0.1 }] });
        player.Tap("Spoof location");
        Assert.True(place.Owner.Active);
        place.SelectionDropdown.Value = 1;
        Assert.Equal(1, StoredSettings.GetInt("has_location_to_spoof"));
        player.Tap("Spoof location");
        Assert.False(place.Owner.Active);
        Assert.Equal(0, StoredSettings.GetInt("has_location_to_spoof"));
    }
}
