namespace Nimbara.Game.Tests.Startup;

public sealed class StartupTests : IDisposable
{
    private readonly GameHarness game = new();

    private HeadlessPlayer Player => game.Player;

    private Phone Phone => game.Player.Phone;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerIsAskedForTheLocationUntilItIsGranted()
    {
        StartPlaying();
        Player.Until(() => Player.Sees("Continue"));
        foreach (var refusal in new[] { PermissionAnswer.Denied, PermissionAnswer.Denied })
        {
            Player.Tap("Continue");
            Phone.Permissions.Decide(Permissions.FineLocation, refusal);
            Player.Pass(1);
        }

        Player.Tap("Continue");
        Player.Pass(0.5);
        Player.Tap("Never");
        Player.Until(() => Player.Sees("Go to settings"));
        Player.Pass(0.5);
        Assert.False(Player.Sees("Continue"));

        Player.Tap("Go to settings");
        Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        Phone.Pages.Close();
        Player.Pass(0.5);
        Player.Tap("Continue");
        game.EnterMainScene();

        Assert.DoesNotContain(Player.LogLines, line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void TheGameWaitsBehindTheQuestionAboutNotifications()
    {
        AllowLocation();
        Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Denied);
        StartPlaying();
        Player.Until(() => Phone.Permissions.Asked == Permissions.PostNotifications);
        Player.Pass(30);
        Assert.Null(Scenes.Find(SceneNames.Main));

        Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Granted);
        game.EnterMainScene();
    }

    [Fact]
    public void WithoutAConnectionThePlayerCanOnlyTryAgain()
    {
        Phone.IsOnline = false;
        AllowLocation();
        game.Start();
        Player.Until(() => Player.Sees("The line is dead"));
        Player.Pass(10);
        Assert.Null(Scenes.Find(SceneNames.Main));

        Phone.IsOnline = true;
        Player.Tap("Restart");
        game.EnterMainScene();
    }

    [Fact]
    public void AWrongWordInTheStoryStopsTheStartAndSaysWhereItStands()
    {
        var folder = Path.Combine(Player.DataFolder, "more");
        Directory.CreateDirectory(Path.Combine(folder, "chapters"));
        File.WriteAllText(Path.Combine(folder, "chapters", "C009.json"), """
            {
              "ChapterTitle": "The Missing Page"
            }
            """);
        Assets.AddFolder(folder);
        game.Start();

        Player.Until(() => Player.Sees("Something went wrong"));
        var fault = Player.LogLines.Single(line => line.Level >= LogLevel.Error);
        Assert.Contains("chapters/C009.json, line 2, ChapterTitle", fault.Text);
        Assert.Null(fault.Stack);
        Assert.Null(Scenes.Find(SceneNames.Main));
    }

    [Fact]
    public void TheGameWaitsUntilThePhoneTellsItsLocation()
    {
        Phone.Location.IsSwitchedOn = false;
        AllowLocation();
        StartPlaying();
        Player.Until(() => Player.Sees("Open settings"));

        Player.Pass(0.5);
        Player.Tap("Open settings");
        Player.Pass(1);
        Phone.Location.IsSwitchedOn = true;
        Phone.Pages.Close();
        game.EnterMainScene();
    }

    [Fact]
    public void WithoutPublishedValuesTheGameStartsWithItsOwn()
    {
        // Somebody who has an account already.
        Player.Wait(game.Cloud.Auth.SignInAnonymouslyAsync());
        Phone.Servers = ServerState.Failing;
        AllowLocation();
        game.Start();
        game.EnterMainScene();

        Assert.False(ConfigService.Instance!.Get<bool>(ConfigKey.Map_EnableTethers));
        Assert.Equal(500, ConfigService.Instance.Get<int>(ConfigKey.Tether_MaxDeployDistance));
        Assert.DoesNotContain(Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 60)]
    public void ThePublishedBoardReplacesTheAuthoredOneOnlyWhenItSaysSo(bool isOverrideEnabled, int burstTime)
    {
        game.Cloud.RemoteConfig.Publish("Merge_Config",
            $$"""{ "IsOverrideEnabled": {{(isOverrideEnabled ? "true" : "false")}}, "BubbleBurstTimeSeconds": 1 }""");
        AllowLocation();
        game.Start();
        game.EnterMainScene();

        Assert.Equal(burstTime, GameParameters.Instance!.MergeGameConfig?.BubbleBurstTimeSeconds ?? 60);
    }

    [Fact]
    public void AFailedStepIsShownWithItsReason()
    {
        game.Cloud.Components = Drennic.Cloud.CloudStatus.ComponentMissing;
        AllowLocation();
        game.Start();
        Player.Until(() => Player.Sees("Something went wrong"));
        Player.Pass(1);

        Assert.Contains("InitConfigService]: InitRemoteConfigService: The cloud is not available", Player.Read());

        game.Cloud.Components = Drennic.Cloud.CloudStatus.Available;
        Player.Tap("Restart");
        game.EnterMainScene();
    }

    [Theory]
    [InlineData(true, "The sky has no bottom")]
    [InlineData(false, "Object reference not set")]
    public void AMainSceneThatDoesNotComeUpIsShownWithItsReason(bool failsToBuild, string reason)
    {
        var isBroken = true;
        AllowLocation();
        StartPlaying(() =>
        {
            if (isBroken && failsToBuild)
                throw new InvalidDataException(reason);
            if (isBroken)
                GameStateManager.Instance!.StoryState = null!;
            return MainScene.Build();
        });
        Player.Until(() => Player.Sees("Something went wrong"));
        Player.Pass(5);
        Assert.Contains(reason, Player.Read());

        isBroken = false;
        Player.Tap("Restart");
        game.EnterMainScene();
        Assert.False(Player.Sees("Something went wrong"));
    }

    /// <summary>It was handled where it came up, and the game goes on.</summary>
    [Fact]
    public void AnExceptionThatBreaksNothingIsNotShown()
    {
        AllowLocation();
        StartPlaying(() =>
        {
            Log.Exception(new InvalidDataException("A cloud has no name"));
            return MainScene.Build();
        });
        Player.Until(() =>
        {
            Assert.False(Player.Sees("Something went wrong"));
            return Scenes.Find(SceneNames.Main) is not null && Scenes.Find(SceneNames.Loading) is null;
        }, 30);
    }

    [Fact]
    public void TheGameKnowsItsOwnVersion()
    {
        App.Version = "0.0.0";
        game.Start();
        Assert.Equal(BuildMetadata.Instance!.BuildVersion, App.Version);
    }

    [Fact]
    public void ARestartLeavesOneSetOfServicesAndNothingIsHeardTwice()
    {
        AllowLocation();
        game.Start();
        game.EnterMainScene();
        // Counted after the first one: the start before it also greeted a new player.
        Dictionary<string, int>? services = null;
        for (var restart = 0; restart < 3; restart++)
        {
            SceneLoader.ResetApplication(0);
            SceneLoader.ResetApplication(0);
            Player.Until(() => Scenes.Find(SceneNames.Main) is null);
            game.EnterMainScene();
            services ??= CountServices();
        }

        Assert.Equal(services, CountServices());
        Assert.DoesNotContain(Player.LogLines, line => line.Level >= LogLevel.Warning);

        var modes = 0;
        EventManager.SubscribeEventListener<Drennic.Events.PoiMapShownEvent>(_ => modes++);
        EventManager.TriggerEvent(new Drennic.Events.CoreChangeGameModeEvent(GameMode.MAP));
        Assert.Equal(1, modes);
    }

    [Fact]
    public void AnOutdatedGameLeadsToTheStoreAndNowhereElse()
    {
        game.Cloud.RemoteConfig.Publish("VersionMin", "99.0");
        game.Start();
        Player.Until(() => Player.Sees("Open the store"));
        Player.Pass(10);

        Assert.Null(Scenes.Find(SceneNames.Main));
        Assert.False(Player.Sees("Continue"));
    }

    [Theory]
    [InlineData("1,0 beta")]
    [InlineData("1.0.0.0")]
    public void HowAPublishedVersionIsWrittenKeepsNobodyOut(string lowest)
    {
        game.Cloud.RemoteConfig.Publish("VersionMin", lowest);
        AllowLocation();
        game.Start();
        game.EnterMainScene();
        Assert.DoesNotContain(Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    [Theory]
    [InlineData("Continue", GameMode.MERGE)]
    [InlineData("AR view", GameMode.AR)]
    [InlineData("Drone view", GameMode.DRONE)]
    public void DevelopersCanBeginAtTheirMenu(string choice, GameMode mode)
    {
        (BuildMetadata.Instance!.IsDevelopment, GameParameters.Instance!.StartAtMainMenu) = (true, true);
        AllowLocation();
        StartPlaying();
        Player.Until(() => Player.Sees("Main menu"));

        Player.Tap("Extras");
        Assert.False(Player.Sees("Main menu"));
        if (choice == "Continue")
            Player.Tap("Back");
        Player.Tap(choice);
        Player.Until(() => Scenes.Get<GameModeManager>()?.CurrentGameMode == mode && Scenes.Find(SceneNames.Loading) is null, 30);
        Assert.Null(Scenes.Find(SceneNames.Menu));
    }

    [Fact]
    public void PlayersNeverSeeTheDevelopersMenu()
    {
        (BuildMetadata.Instance!.IsDevelopment, GameParameters.Instance!.StartAtMainMenu) = (false, true);
        AllowLocation();
        game.Start();
        game.EnterMainScene();
    }

    private static Dictionary<string, int> CountServices() =>
        Scenes.GetAll<Component>(includeInactive: true).CountBy(component => component.GetType().FullName!).ToDictionary();

    /// <param name="buildMain">Takes the place of the main scene.</param>
    private void StartPlaying(Func<IEnumerable<SceneObject>>? buildMain = null)
    {
        game.Start();
        if (buildMain is not null)
        {
            Scenes.Define(
                new SceneDefinition(SceneNames.Bootstrap, () => BootstrapScene.Build(game.Cloud, LogLevel.Warning)),
                new SceneDefinition(SceneNames.Loading, LoadingScene.Build),
                new SceneDefinition(SceneNames.Main, buildMain));
        }

        Player.Until(() => Player.Sees("Start playing"));
        Player.Tap("Start playing");
    }

    private void AllowLocation() => Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
}
