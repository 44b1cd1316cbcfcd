using Drennic.Merge;
using Nimbara.Story;
using Nimbara.UI.Look;

namespace Nimbara.UI.PopUps;

/// <summary>What every pop-up is built from. A feature that has a pop-up of its own puts its template here.</summary>
public static class PopupTemplates
{
    public static IReadOnlyList<PopupTemplate> All { get; } =
    [
        new(PopupTemplateType.General, () => Dialog("characters/penny_default", "A word from the office", "")),
        new(PopupTemplateType.GeneralScrollingPopup, ScrollingDialog),

        new(PopupTemplateType.SettingsPopup, SettingsTemplate.Build),
        new(PopupTemplateType.PreferencesPopup, PreferencesTemplate.Build),
        new(PopupTemplateType.PlayerNamePopup, PlayerNameTemplate.Build),
        new(PopupTemplateType.ResetGame, ResetGameTemplate.Build),
        new(PopupTemplateType.Feedback, FeedbackTemplate.Build),
        new(PopupTemplateType.SkipStoryWarningPopup, SkipStoryWarningTemplate.Build),
        new(PopupTemplateType.DemoIntro, IntroTemplate.Build),
        new(PopupTemplateType.ReleaseNotesPopup, ReleaseNotesTemplate.Build),
        new(PopupTemplateType.CreditsPopup, CreditsTemplate.Build),

        // Features that are still to come say so in the office's own way.
        PopupTemplate.For<RewardPopupView, RewardPopupData>(PopupTemplateType.RewardPopup, RewardPopupTemplate.Build, static (view, data) => view.Configure(data)),
        PopupTemplate.For<RewardPopupView, RewardPopupData>(PopupTemplateType.AlternateRewardPopup, RewardPopupTemplate.Build, static (view, data) => view.Configure(data)),
        PopupTemplate.For<LevelUpPopupView, LevelUpPopupData>(PopupTemplateType.LevelUpPopup, LevelUpPopupTemplate.Build, static (view, data) => view.Configure(data)),
        new(PopupTemplateType.AuthPopup, () => Dialog("characters/jane_default", "No second line yet", "Your progress stays on this device for now. I am keeping a frequency free.")),
        new(PopupTemplateType.LeaderboardPopup, () => Dialog("characters/mandy_happy", "Nobody is counting yet", "Once the towns compare notes, you will read here who looked up the most.")),
        new(PopupTemplateType.LeaderboardResultsPopup, () => Dialog("characters/mandy_happy", "No results yet", "Everybody is still ahead of everybody.")),
        PopupTemplate.For<MergeItemProgressionPopUp, MergeItemProgressionHandler>(PopupTemplateType.ItemProgression, ItemProgressionTemplate.Build, static (view, handler) => handler.BindView(view)),
        new(PopupTemplateType.ItemStorage, () => Dialog("characters/sal_default", "The shelves are being labelled", "I will keep things for you as soon as I can find them again.")),
        new(PopupTemplateType.ShopPopup, () => Dialog("characters/sal_happy", "The boat is late", "The shop opens when the first delivery is in. Mind the awning.")),
        new(PopupTemplateType.LTOPopup, () => Dialog("characters/sal_happy", "Nothing on offer today", "The good things come with the boat.")),
        PopupTemplate.For<MissionView, MissionPopupData>(PopupTemplateType.StoryMissionPopup, MissionTemplate.Build, static (view, mission) => view.Configure(mission)),
        new(PopupTemplateType.CompanionMissionPopup, () => Dialog("characters/sunny_mission", "Nothing to do yet", "I am folding hats until somebody needs us.")),
        new(PopupTemplateType.DexPopup, () => Dialog("characters/sunny_happy", "The field guide is still wet", "I am colouring it in. Giants take a lot of blue.")),
        new(PopupTemplateType.EndGamePopup, () => Dialog("characters/adair_happy", "That is all, for now", "The lamp stays lit. There is more coming in from the sea.")),
        new(PopupTemplateType.LocationPopup, () => Dialog("characters/adair_default", "A lighthouse", "It will be yours to light as soon as the oil is here.")),
        new(PopupTemplateType.TetherListPopup, () => Dialog("characters/adair_default", "No lamps lit", "When one of yours is burning, you will find it here.")),
        new(PopupTemplateType.TetherItemInfoPopup, () => Dialog("items/beacon_6", "For the lighthouse", "It draws what flies by night.")),
        new(PopupTemplateType.BuyEnergyPopup, () => Dialog("items/energy", "Out of breath", "Sit for a while. Energy comes back by itself, one every two minutes.")),
        new(PopupTemplateType.BuyGemsPopup, () => Dialog("items/crystals", "Not enough crystals", "They turn up in chests, in boots and in good work.")),
        new(PopupTemplateType.ScreenCapturePreviewPopup, () => Dialog("characters/caleb_happy", "No film in the camera", "I can fly it. Somebody else has to load it.")),
        new(PopupTemplateType.PhotoCapturePreviewPopup, () => Dialog("characters/caleb_happy", "No film in the camera", "I can fly it. Somebody else has to load it.")),
        new(PopupTemplateType.CreatureResearchLevelUpPopup, () => Dialog("characters/rohan_happy", "It knows you now", "I have drawn one more line round its name.")),
        new(PopupTemplateType.NightTimeWarningPopup, () => Dialog("characters/wolf_default", "Dark out there", "Watch your feet. The sky is not going anywhere.")),
        new(PopupTemplateType.NewsPopup, () => Dialog("characters/mandy_default", "No news today", "Which, between us, took a good deal of work.")),
        new(PopupTemplateType.ItemCheatPopup, () => Dialog("icons/settings", "Item workshop", "This bench is for the game's makers, and still empty.")),
        new(PopupTemplateType.CloudFunctionTester, () => Dialog("icons/settings", "Cloud workshop", "This bench is for the game's makers, and still empty.")),
        new(PopupTemplateType.CreatureLevelUpMenuDebugPopup, () => Dialog("icons/settings", "Creature workshop", "This bench is for the game's makers, and still empty.")),
    ];

    private static PopupFrame Dialog(string picture, string title, string text, string accept = "Okay")
    {
        var button = new PushButton(accept);
        return new PopupFrame(new DialogCard(picture, title, text) { Children = { button } }, button);
    }

    private static PopupFrame ScrollingDialog()
    {
        var text = new Label { Style = TextStyles.Body, Color = Palette.Text2, Align = Side.TopLeft, Fit = LabelFit.Height };
        var button = new PushButton("Continue");
        return new PopupFrame(new Sheet("icons/info", "A word from the office") { Body = { Children = { new Element("Text") { Components = { text } }, button } } }, button, text);
    }
}
