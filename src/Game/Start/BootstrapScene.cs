namespace Nimbara;

/// <summary>The first scene: the steps of the start, the screens that they may show, and the services that outlive it.</summary>
public static class BootstrapScene
{
    public static IEnumerable<SceneObject> Build(ICloud cloud, LogLevel lowestLogLevel)
    {
        var location = StartScreens.Location();
        var locationServices = StartScreens.LocationServices();
        var download = StartScreens.Download(new RemoteContent(""));
        var newGame = StartScreens.NewGame();
        var loadGame = new LoadMenu().PopUp;
        var signIn = StartScreens.SignIn();
        var twoGames = StartScreens.TwoGames();
        var update = StartScreens.Update();
        var offline = StartScreens.Offline();
        var error = StartScreens.Error();
        var workshop = new DebugLayer(cloud.App.CrashReports);
        loadGame.DebugMenu = workshop;

        var (taken, simulated) = (GameStateExports.Open("taken", authored: "workshop/snapshots"), GameStateExports.Open("simulated"));

        var root = new SceneObject("Bootstrap");
        var preFlight = Step(new InitPreFlightCheck { OfflineUIPrompt = offline.Owner });
        var cloudStart = Step(new InitCloud { Cloud = cloud, GoogleServicesJson = "cloud/services", Dependencies = [preFlight], TotalProgressPoints = 5 });
        var configuration = Step(new InitConfigService { Dependencies = [cloudStart], TotalProgressPoints = 10 });
        var accounts = Step(new InitAuthService { Dependencies = [cloudStart], TotalProgressPoints = 3 });
        var anonymousAccount = Step(new InitAnonymousAccount { Dependencies = [accounts], TotalProgressPoints = 5 });
        var cloudStorage = Step(new InitCloudStateRepository { Dependencies = [cloudStart], TotalProgressPoints = 3 });
        var functions = Step(new InitFunctionService { Dependencies = [cloudStart], TotalProgressPoints = 3 });
        Step(new InitSocialService { Dependencies = [configuration] });
        Step(new InitHelpDesk { Dependencies = [configuration] });
        Step(new InitLocationSpoofer { LocationSpoofer = loadGame.SpoofLocationViewObject, Dependencies = [configuration] });

        // Steps that ask the player something come one after another; the update comes first, because nothing else matters then.
        var version = Step(new InitGameVersionCheck { UpdateUIPrompt = update.Owner, Dependencies = [configuration] });
        var store = Step(new InitStoreService { Dependencies = [Step(new InitStateService()), cloudStorage], TotalProgressPoints = 3 });
        var progress = Step(new InitGameState
        {
            AcceptTermsPopup = newGame, AuthPopUp = signIn, TwoGamesPopUp = twoGames,
            LoadGamePopup = loadGame, GameStateExportLists = { taken, simulated }, IsSuperUser = static _ => IsSuperUser.Get(),
            Dependencies = [store, functions, anonymousAccount, version],
            TotalProgressPoints = 10,
        });
        // Both identify the player by an id from the saved game.
        var attribution = new LocalAttribution();
        var analytics = Step(new InitAnalyticsService { Attribution = attribution, Dependencies = [cloudStart, progress], TotalProgressPoints = 3 });
        Step(new InitAttribution { Attribution = attribution, Dependencies = [cloudStart, analytics], TotalProgressPoints = 3 });
        Step(new InitContentDownload { DownloadModal = download, Dependencies = [analytics], TotalProgressPoints = 20 });
        // It does not wait for the download, which brings only pictures and sounds.
        Step(new InitContent { Dependencies = [preFlight], TotalProgressPoints = 5 });
        // Runs beside the download, because it waits for that step's events.
        var permission = Step(new MandatoryPermissionRequestInitStep
        {
            PermissionsDisclaimerPopUp = location, Dependencies = [preFlight], TotalProgressPoints = 10,
        });
        var position = Step(new DeviceLocationServicesCheckInitStep
        {
            LocationServicesPopUp = locationServices, Dependencies = [permission, progress], TotalProgressPoints = 2,
        });
        Step(new InitNotificationService { Dependencies = [configuration, store, position], TotalProgressPoints = 2 });
        Step(new InitAds { Dependencies = [configuration, progress], TotalProgressPoints = 3 });
        var scheduler = Step(new InitOperationScheduler());
        Step(new InitCurrencyManager { Dependencies = [scheduler, configuration, progress], TotalProgressPoints = 10 });

        var night = new Element("Night") { Components = { new Canvas { Order = Layers.World }, new Shape { Fill = LoadingScene.Night } } };
        var initializer = root.Add(new GameInitializer());
        root.Add(new NimbaraBootstrap
        {
            Initializer = initializer,
            ErrorPrompt = error,
            BootstrapCamera = night,
            LoadingScene = SceneNames.Loading,
            LowestLogLevel = lowestLogLevel,
            ReleaseMainContext = SceneContexts.Game,
            DebugMainContext = SceneContexts.DeveloperMenu,
            // The first frame already shows the window, so there is nothing to wait for.
            StartUpBufferTime = 0,
        });
        yield return root;
        yield return night;

        var device = new LocalStorageStateRepository { RepositoryType = RepositoryType.Local };
        var online = new CloudStateRepository();
        var snapshots = new ScriptableStorageStateRepository { RepositoryType = RepositoryType.Dev, GameStateExports = taken };
        var simulations = new ScriptableStorageStateRepository { RepositoryType = RepositoryType.Dev, GameStateExports = simulated };
        yield return new SceneObject("Services")
        {
            Components =
            {
                new SceneLoader(), device, online, snapshots, simulations,
                new GameStateManager
                {
                    LocalSaveRepositories = { device }, RemoteSaveRepositories = { online },
                    LocalSnapshotsSaveData = snapshots, SimulationSaveData = simulations,
                },
                new GoogleAuthProvider(), new AppleAuthProvider(), new SimulatorManager(),
            },
        };

        yield return Layer("Start screens", Layers.StartScreens, download, newGame, signIn, twoGames, loadGame, location, locationServices, update);
        // Part of this scene, so that it outlives the others and leads back from those without a way out.
        yield return workshop;
        yield return DebugLayer.Opener();
        yield return Layer("Errors", Layers.Error, error);
        yield return Layer("Connection", Layers.Offline, offline);

        T Step<T>(T step) where T : GameInitStep
        {
            root.Children.Add(new SceneObject(typeof(T).Name) { Components = { step } });
            return step;
        }
    }

    private static Element Layer(string name, int order, params ReadOnlySpan<Component> screens)
    {
        var layer = new Element(name) { Components = { new Canvas { Order = order } } };
        foreach (var screen in screens)
            layer.Children.Add(screen.Owner);
        return layer;
    }
}
