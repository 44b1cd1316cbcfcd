using System.Globalization;

namespace Nimbara;

// The player's account and wallet, and all services.
public sealed partial class DebugMenu
{
    private const string FixedName = "Nell";

    private static PlayerOptions? Options => GameStateManager.Instance?.PlayerOptions;

    private void AddAuthentication()
    {
        if (AuthService.Instance is not { } accounts)
            return;
        CreateButton(Group.AUTHENTICATION, "Show auth flow", static () => Raise(new CoreOpenAuthFlowEvent()));
        CreateButton(Group.AUTHENTICATION, "Log out", () =>
        {
            if (accounts.User is not null)
                accounts.BeginLogOut();
        });
        CreateButton(Group.AUTHENTICATION, "Create anon account", () => CreateAccount(AuthProviderId.Anonymous));
        foreach (var provider in accounts.AuthProviders)
            CreateButton(Group.AUTHENTICATION, $"Create account with {provider}", () => CreateAccount(provider));
        foreach (var provider in accounts.AuthProviders)
            CreateButton(Group.AUTHENTICATION, $"Upgrade anon account with {provider}", () => Upgrade(provider));

        void CreateAccount(AuthProviderId provider)
        {
            if (accounts.User is null)
                accounts.BeginCreateAccount(provider);
        }

        void Upgrade(AuthProviderId provider)
        {
            if (accounts.User is { IsAnonymous: true })
            {
                accounts.BeginUpgradeAnonymousAccount(
                    provider, static () => Task.FromResult(AccountMergeStrategy.Cancel), AccountMergeContext.Runtime, AccountMergePreexistingState.HasState);
            }
        }
    }

    private void AddMonetization()
    {
        CreateButton(Group.MONETIZATION, "Open shop", static () => Raise(new PopupOpenShopEvent("debug_menu")));
        CreateButton(Group.MONETIZATION, "Ad Debugging", static () => Raise(new ShowMediationDebuggerEvent()));
        CreateButton(Group.MONETIZATION, "Reset Daily Ad Views", static () =>
        {
            Raise(new ResetDailyAdViewCountEvent());
            Options?.LastDailyAdViewsReset = Clock.UtcNow;
            Options?.Save();
        });
        CreateButton(Group.MONETIZATION, "Show Rewarded Ad - ENERGY", static () => Raise(new ShowRewardedAdUnitEvent("Rewarded_Energy")));
        CreateButton(Group.MONETIZATION, "Show Rewarded Ad - SUPPLIES", static () => Raise(new ShowRewardedAdUnitEvent("Rewarded_Supplies")));
    }

    private void AddCurrency()
    {
        Add("Add 10 Coins", CurrencyType.COMMON, 10);
        Add("Add 1000 Coins", CurrencyType.COMMON, 1000);
        Clear("Clear Coins", CurrencyType.COMMON);
        Add("Add 10 xp", CurrencyType.XP, 10);
        Add("Add 10 Premium", CurrencyType.PREMIUM, 10);
        Add("Add 500 Premium", CurrencyType.PREMIUM, 500);
        Clear("Clear Premium", CurrencyType.PREMIUM);
        Add("Fill energy", CurrencyType.ENERGY, 100);
        Clear("Clear energy", CurrencyType.ENERGY);
        Add("Add 10 Alternate", CurrencyType.ALTERNATE, 10);
        CreateButton(Group.CURRENCY, "Show CurrencyState variables popup", Leaving(static () => Raise(new PopupShowEvent(title: "CurrencyState Debug", description: DescribeWallet()))));
        Give("Add reward from general reward pop up", RewardManager.RewardPopupType.General, "",
            new(RewardType.PREMIUM, 10, ""), new(RewardType.MERGE_ITEM, 1, "toolbox"), new(RewardType.ENERGY, 10, ""));
        Give("Add reward from alternate reward pop up", RewardManager.RewardPopupType.Alternate, "",
            new(RewardType.MERGE_ITEM, 1, "toolbox"), new(RewardType.MERGE_ITEM, 2, "toolbox"), new(RewardType.PREMIUM, 10, ""), new(RewardType.ENERGY, 10, ""));
        Give("Add 'bundle' from alternate reward pop up", RewardManager.RewardPopupType.Alternate, "bundle_bronze",
            new(RewardType.MERGE_ITEM, 1, "chest"), new(RewardType.PREMIUM, 10, ""), new(RewardType.ENERGY, 10, ""));

        void Add(string name, CurrencyType type, float amount) =>
            CreateButton(Group.CURRENCY, name, () => Raise(new CurrencyAddEvent(new CurrencyAmount(type, amount))));

        void Clear(string name, CurrencyType type) => CreateButton(Group.CURRENCY, name, () =>
        {
            if (CurrencyManager.Instance is { } wallet)
                wallet.SpendCurrency(type, wallet.GetBalance(type), "", "", showPopUpIfPurchaseFails: true);
        });

        void Give(string name, RewardManager.RewardPopupType popup, string bundle, params Reward[] rewards) =>
            CreateButton(Group.CURRENCY, name, Leaving(() => Raise(new RewardEvent([.. rewards], "", popup, "Debug Reward!", bundle))));
    }

    private static string DescribeWallet() => GameStateManager.Instance is { CurrencyState: { } wallet } game
        ? string.Create(CultureInfo.InvariantCulture,
            $"Common: {wallet.Common}\nPremium: {wallet.Premium}\nEnergy: {wallet.Energy}\nXp: {wallet.Xp}\nAlternate: {wallet.Alternate}\nWellness: {wallet.Wellness}\n"
            + $"Level: {wallet.Level}\nLevelProgress: {wallet.LevelProgress}\nGapToNextLevel: {wallet.GapToNextLevel}\n"
            + $"New State (Should default values be loaded?): {game.IsNewGame}\n")
        : "";

    private void AddState()
    {
        CreateButton(Group.STATE, "Save Item progression", static () => GameStateManager.Instance?.ItemProgressionState?.Save());
        CreateButton(Group.STATE, "Save Tasks", static () => GameStateManager.Instance?.MergeTasksState?.Save());
    }

    private void AddApplication()
    {
        CreateButton(Group.APPLICATION, "Restart", static () => SceneLoader.ResetApplication(0));
        foreach (var seconds in new[] { 15, 60 })
            CreateButton(Group.APPLICATION, $"Notification in {seconds}s", () => Notify(seconds));

        static void Notify(int seconds)
        {
            if (NotificationService.Instance is not { Initialized: true } service)
                return;
            var notification = service.CreateNotification();
            (notification.Title, notification.Body, notification.DeliveryTime) = ("Nimbara Debug", $"Notification in {seconds}s", Clock.Now.AddSeconds(seconds));
            service.ScheduleNotification(notification);
        }
    }

    private void AddPerformance() =>
        CreateButton(Group.PERFORMANCE, "Toggle Performance Overlay", Leaving(static () => Flip(Find<PerformanceUIController>()?.Owner)));

    private void AddLogging()
    {
        CreateToggle(Group.LOGGING, "Toggle Log", isOn => DebugLogView?.ShowLog(isOn), initialValue: false);
        CreateButton(Group.LOGGING, "Clear Log", static () => Raise(new DebugClearLogEvent()));
        CreateButton(Group.LOGGING, "Log Exception", () =>
        {
            CrashReports?.Record(new InvalidOperationException("Test Exception From Debug Menu"));
            CrashReports?.Note("Regular Debug Log");
            Log.Error("Exp Log");
        });
        CreateButton(Group.LOGGING, "Throw System Exception", static () => throw new InvalidOperationException("Throwing The Game!"));
        CreateButton(Group.LOGGING, "Force Crash", static () =>
        {
            // On a thread of its own, because the frame loop would catch it.
            var crash = new Thread(static () => throw new InvalidOperationException("The debug menu ended the program."));
            crash.Start();
            crash.Join();
        });
    }

    private void AddPlayerOptions()
    {
        CreateButton(Group.PLAYER_OPTIONS, "Print Player Name To Console", static () => Log.Info($"Player name is {Options?.PlayerName}"));
        CreateButton(Group.PLAYER_OPTIONS, $"Rename Player To {FixedName}", static () =>
        {
            Options?.PlayerName = FixedName;
            Options?.Save();
        });
        CreateButton(Group.PLAYER_OPTIONS, "Log Times Bought Energy", static () => Log.Info(
            $"The player has bought energy {Options?.DailyEnergyPurchaseCount} times in this time period\nLast energy was purchased at: {Options?.LastBoughtEnergy}"));
        CreateButton(Group.PLAYER_OPTIONS, "Subtract One Day From Last Purchased Energy", static () =>
        {
            // There is no earlier date.
            if (Options is not { } options || options.LastBoughtEnergy - DateTime.MinValue < TimeSpan.FromDays(1))
                return;
            options.LastBoughtEnergy -= TimeSpan.FromDays(1);
            options.Save();
        });
        CreateButton(Group.PLAYER_OPTIONS, "Open Player Name Input Popup", static () => Raise(new PopupShowEvent(PopupTemplateType.PlayerNamePopup)));
    }

    private void AddNews() => CreateButton(Group.NEWS, "Open News Popup", Leaving(static () => Raise(new PopupShowEvent(PopupTemplateType.NewsPopup))));

    private void AddCloudFunctions() => CreateButton(
        Group.CLOUD_FUNCTIONS, "Show cloud function tester Menu", Leaving(static () => Raise(new PopupShowEvent(PopupTemplateType.CloudFunctionTester))));

    private void AddLeaderboards()
    {
        foreach (var cycle in new[] { "2023-05-18", "2023-05-18-Part2" })
        {
            CreateButton(Group.LEADERBOARDS, $"Cycle ID {cycle}", Leaving(() =>
                GameStateManager.Instance?.LeaderboardsState?.Leaderboards.GetValueOrDefault(LeaderboardId.END_GAME)?.LeaderboardCycleId = cycle));
        }
    }

    private void AddSupport()
    {
        CreateButton(Group.SUPPORT, "Open HelpDesk FAQ", static () => Raise(new OpenHelpDeskFAQEvent()));
        CreateButton(Group.SUPPORT, "Open HelpDesk Chat", static () => Raise(new OpenHelpDeskChatEvent()));
        CreateButton(Group.SUPPORT, "Open Feedback Popup", static () => Raise(new PopupShowEvent(PopupTemplateType.Feedback, buttonText: "Skip")));
    }

    private void AddGameService()
    {
        CreateButton(Group.GAMESERVICE, "Signin Game Service", static () => Raise(new GameServiceSignInEvent()));
        CreateButton(Group.GAMESERVICE, "Check Game Service sign in status", static () =>
            Raise(new VerifyGameServiceSigninEvent(static isSignedIn => Log.Info($"The sign in status is => {isSignedIn}"))));
        CreateButton(Group.GAMESERVICE, "Complete chapter 1 achievement", static () => Raise(new UnlockAchievementEvent("ch01_complete")));
    }
}
