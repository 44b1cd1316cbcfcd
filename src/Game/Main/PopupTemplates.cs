using Kind = Nimbara.UI.PopUps.PopupTemplateType;

namespace Nimbara.UI.PopUps;

/// <summary>What every pop-up is built from. A feature that has a pop-up of its own puts its template here.</summary>
public static class PopupTemplates
{
    public static IReadOnlyList<PopupTemplate> All { get; } =
    [
        new(Kind.General, static () => Dialog("characters/penny_default", "A word from the office", "")),
        new(Kind.GeneralScrollingPopup, ScrollingDialog),
        new(Kind.SettingsPopup, static () => new SettingsTemplate()),
        new(Kind.PreferencesPopup, static () => new PreferencesTemplate()),
        new(Kind.PlayerNamePopup, static () => new PlayerNameTemplate()),
        new(Kind.ResetGame, static () => new ResetGameTemplate()),
        new(Kind.Feedback, static () => new FeedbackTemplate()),
        new(Kind.EndGamePopup, static () => new EndOfStoryTemplate()),
        new(Kind.SkipStoryWarningPopup, static () => new SkipStoryWarningTemplate()),
        new(Kind.DemoIntro, static () => new IntroTemplate()),
        new(Kind.ReleaseNotesPopup, static () => new ReleaseNotesTemplate()),
        new(Kind.CreditsPopup, static () => new CreditsTemplate()),

        PopupTemplate.For<RewardPopupView, RewardPopupData>(Kind.RewardPopup, static () => new RewardPopupTemplate(), static (view, data) => view.Configure(data)),
        PopupTemplate.For<AlternateRewardPopupView, RewardPopupData>(Kind.AlternateRewardPopup, static () => new AlternateRewardPopupTemplate(), static (view, data) => view.Configure(data)),
        PopupTemplate.For<LevelUpPopupView, LevelUpPopupData>(Kind.LevelUpPopup, static () => new LevelUpPopupTemplate(), static (view, data) => view.Configure(data)),
        PopupTemplate.For<MergeItemProgressionPopUp, MergeItemProgressionHandler>(Kind.ItemProgression, static () => new ItemProgressionTemplate(), static (view, handler) => handler.BindView(view)),
        PopupTemplate.For<MissionView, MissionPopupData>(Kind.StoryMissionPopup, static () => new MissionTemplate(MissionType.STORY), static (view, mission) => view.Configure(mission)),
        PopupTemplate.For<MissionView, MissionPopupData>(Kind.CompanionMissionPopup, static () => new MissionTemplate(MissionType.COMPANION), static (view, mission) => view.Configure(mission)),
        PopupTemplate.For<TetherLocationView, TetherController>(Kind.LocationPopup, static () => new LocationTemplate(), static (view, tether) => tether.BindView(view)),
        PopupTemplate.For<TetherListPopup, TetherListData>(Kind.TetherListPopup, static () => new TetherListTemplate(), static (popup, data) => popup.Config(data)),
        PopupTemplate.For<TetherItemInfoPopup, TetherItemModel>(Kind.TetherItemInfoPopup, static () => new TetherItemInfoTemplate(), static (popup, item) => popup.Configure(item)),
        PopupTemplate.For<AuthFlowView, AuthFlowController>(Kind.AuthPopup, static () => new SignInTemplate(), static (view, controller) => controller.BindView(view)),
        PopupTemplate.For<LeaderboardView, LeaderboardController>(Kind.LeaderboardPopup, static () => new LeaderboardTemplate(), static (view, controller) => controller.BindView(view)),
        PopupTemplate.For<LeaderboardResultsView, LeaderboardController>(Kind.LeaderboardResultsPopup, static () => new LeaderboardResultsTemplate(), static (view, controller) => controller.ConfigureResultsView(view)),
        PopupTemplate.For<DexView, DexController>(Kind.DexPopup, static () => new DexPopup(), static (view, guide) => guide.BindView(view)),
        PopupTemplate.For<CreatureResearchLevelUpPopupView, CreatureResearchLevelUpPopupData>(
            Kind.CreatureResearchLevelUpPopup, static () => new CreatureResearchLevelUpPopupTemplate(), static (view, data) => view.Configure(data)),

        PopupTemplate.For<ShopView, ShopController>(Kind.ShopPopup, static () => new ShopTemplate(), static (view, shop) => shop.BindView(view)),
        PopupTemplate.For<LTOView, LTOController>(Kind.LTOPopup, static () => new LTOTemplate(), static (view, offers) => offers.BindView(view)),
        new(Kind.BuyEnergyPopup, static () => new BuyEnergyTemplate()),
        new(Kind.BuyGemsPopup, static () => new BuyGemsTemplate()),
        PopupTemplate.For<PhotoCapturePreviewPopup, ScreenCaptureController>(Kind.PhotoCapturePreviewPopup, static () => new PhotoCapturePreviewTemplate(), static (view, controller) => view.Configure(controller)),
        PopupTemplate.For<ScreenCapturePreviewPopup, ScreenCaptureController>(Kind.ScreenCapturePreviewPopup, static () => new ScreenCapturePreviewTemplate(), static (view, controller) => view.Configure(controller)),
        new(Kind.NightTimeWarningPopup, static () => new NightTimeWarningTemplate()),
        PopupTemplate.For<NewsPopupView, NewsPopupController>(Kind.NewsPopup, static () => new NewsTemplate(), static (view, controller) => controller.BindView(view), isOptional: true),
        new(Kind.ItemCheatPopup, static () => new ItemCheatsTemplate()),
        new(Kind.CreatureLevelUpMenuDebugPopup, static () => new CreatureCheatsTemplate()),
        new(Kind.BugReport, static () => new BugReportTemplate()),
        new(Kind.CloudFunctionTester, static () => new CloudFunctionTesterTemplate()),

        // The storage itself is a drawer below the board. Somebody in a conversation may still send the player there.
        new(Kind.ItemStorage, static () => Dialog("characters/sal_default", "It’s all in the drawer", "Whatever you put away waits below the board. Tap the crate, and out it comes.")),
    ];

    private static PopupFrame Dialog(string picture, string title, string text)
    {
        var button = new PushButton("Okay");
        return new PopupFrame(new DialogCard(picture, title, text) { Children = { button } }, button);
    }

    private static PopupFrame ScrollingDialog()
    {
        var text = new Label { Style = TextStyles.Body, Color = Palette.Text2, Align = Side.TopLeft, Fit = LabelFit.Height };
        var button = new PushButton("Continue");
        return new PopupFrame(new Sheet("icons/info", "A word from the office") { Body = { Children = { new Element("Text") { Components = { text } }, button } } }, button, text);
    }
}
