using Drennic.Cloud;
using Drennic.Currency;
using Drennic.Operations;
using Nimbara.Ads;
using Nimbara.Analytics;
using Nimbara.AssetManagement;
using Nimbara.Attribution;
using Nimbara.CloudFunctions;
using Nimbara.Config;
using Nimbara.HelpDesk;
using Nimbara.Initialization;
using Nimbara.Notifications;
using Nimbara.PreFlight;
using Nimbara.Social;
using Nimbara.StateManagement;
using Nimbara.Store;
using Nimbara.Tutorial;
using Nimbara.UI.Look;
using Nimbara.UI.PopUps;
using Nimbara.Util;
using Trelvane.Core.SceneManagement;
using Trelvane.Core.Storage;
using Trelvane.Initialization;
using Trelvane.Maps;

namespace Nimbara;

/// <summary>The first scene: the steps of the start, the screens that they may show, and the services that outlive it.</summary>
public static class BootstrapScene
{
    public static IEnumerable<SceneObject> Build(ICloud cloud)
    {
        var location = StartScreens.Location();
        var locationServices = StartScreens.LocationServices();
        var download = StartScreens.Download(new RemoteContent(""));
        var newGame = StartScreens.NewGame();
        var update = StartScreens.Update();
        var offline = StartScreens.Offline();
        var error = StartScreens.Error();

        var preFlight = new InitPreFlightCheck { OfflineUIPrompt = offline.Owner };
        var cloudStart = new InitCloud { Cloud = cloud, GoogleServicesJson = "cloud/services", Dependencies = [preFlight], TotalProgressPoints = 5 };
        var accounts = new InitAuthService { Dependencies = [cloudStart], TotalProgressPoints = 3 };
        var cloudStorage = new InitCloudStateRepository { Dependencies = [cloudStart], TotalProgressPoints = 3 };
        var functions = new InitFunctionService { Dependencies = [cloudStart], TotalProgressPoints = 3 };
        var configuration = new InitConfigService { Dependencies = [cloudStart], TotalProgressPoints = 10 };
        var anonymousAccount = new InitAnonymousAccount { Dependencies = [accounts], TotalProgressPoints = 5 };
        var state = new InitStateService();
        var store = new InitStoreService { TotalProgressPoints = 3 };
        var version = new InitGameVersionCheck { UpdateUIPrompt = update.Owner, Dependencies = [configuration] };
        var scheduler = new InitOperationScheduler();
        var analytics = new InitAnalyticsService { Dependencies = [configuration], TotalProgressPoints = 3 };
        var attribution = new InitAttribution { Dependencies = [configuration], TotalProgressPoints = 3 };
        var ads = new InitAds { Dependencies = [configuration], TotalProgressPoints = 3 };
        var social = new InitSocialService { Dependencies = [configuration] };
        var helpDesk = new InitHelpDesk { Dependencies = [configuration] };
        var spoofer = new InitLocationSpoofer { Dependencies = [configuration] };
        // Not after the download: it waits for what the download step tells, and would miss it.
        var permission = new MandatoryPermissionRequestInitStep { PermissionsDisclaimerPopUp = location, Dependencies = [preFlight], TotalProgressPoints = 10 };
        // After the version, so that nothing is asked of a player who has to update first.
        var content = new InitContentDownload { DownloadModal = download, Dependencies = [analytics, version], TotalProgressPoints = 20 };
        var position = new DeviceLocationServicesCheckInitStep { LocationServicesPopUp = locationServices, Dependencies = [permission], TotalProgressPoints = 2 };
        // After the location, so that the system never asks two things at once.
        var notifications = new InitNotificationService { Dependencies = [configuration, store, position], TotalProgressPoints = 2 };
        // Last of all that asks the player something: a new game begins with its start screen.
        var progress = new InitGameState
        {
            AcceptTermsPopup = newGame,
            TutorialModel = Definitions.Read<TutorialModel>("tutorial/tutorial"),
            Dependencies = [store, cloudStorage, functions, anonymousAccount, configuration, notifications],
            TotalProgressPoints = 10,
        };
        var wallet = new InitCurrencyManager { Dependencies = [scheduler, configuration, progress], TotalProgressPoints = 10 };

        var night = new Element("Night") { Components = { new Canvas { Order = Layers.World }, new Shape { Fill = LoadingScene.Night } } };
        var initializer = new GameInitializer();
        yield return new SceneObject("Bootstrap")
        {
            Components =
            {
                initializer,
                new NimbaraBootstrap
                {
                    Initializer = initializer,
                    ErrorPrompt = error,
                    BootstrapCamera = night,
                    LoadingScene = SceneNames.Loading,
                    ReleaseMainContext = SceneContexts.Game,
                    DebugMainContext = SceneContexts.DeveloperMenu,
                },
            },
            Children =
            {
                Step(preFlight), Step(cloudStart), Step(accounts), Step(cloudStorage), Step(functions), Step(configuration),
                Step(anonymousAccount), Step(state), Step(store), Step(version), Step(progress), Step(scheduler), Step(wallet), Step(analytics), Step(attribution), Step(ads),
                Step(social), Step(helpDesk), Step(spoofer), Step(permission), Step(content), Step(position), Step(notifications),
            },
        };

        yield return night;

        var device = new LocalStorageStateRepository { RepositoryType = RepositoryType.Local };
        var snapshots = new ScriptableStorageStateRepository { RepositoryType = RepositoryType.Dev, GameStateExports = new() };
        var simulated = new ScriptableStorageStateRepository { RepositoryType = RepositoryType.Dev, GameStateExports = new() };
        yield return new SceneObject("Services")
        {
            Components =
            {
                new SceneLoader(), device, snapshots, simulated,
                new GameStateManager { LocalSaveRepositories = { device }, LocalSnapshotsSaveData = snapshots, SimulationSaveData = simulated },
            },
        };

        yield return Layer("Start screens", Layers.StartScreens, download, newGame, location, locationServices, update);
        yield return Layer("Errors", Layers.Error, error);
        yield return Layer("Connection", Layers.Offline, offline);
    }

    private static SceneObject Step(GameInitStep step) => new(step.GetType().Name) { Components = { step } };

    private static Element Layer(string name, int order, params ReadOnlySpan<Component> screens)
    {
        var layer = new Element(name) { Components = { new Canvas { Order = order } } };
        foreach (var screen in screens)
            layer.Children.Add(screen.Owner);
        return layer;
    }
}
