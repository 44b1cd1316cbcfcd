using System.Globalization;

namespace Nimbara.Maps;

/// <summary>The current mission, pinned to the map. A tap opens it.</summary>
public sealed class MissionBar : Panel
{
    public MissionBar() : base("Mission")
    {
        Size = new Vector2(544, 132);
        Surface.Corner = 40;
        var open = new MissionPopupTrigger();
        var button = new Button { Clicked = { open.TriggerMissionPopup } };
        var compete = new Button { Interactable = false, Clicked = { new PopupEventTrigger(PopupTemplateType.LeaderboardPopup).TriggerPopup } };
        var timer = new Label { Style = TextStyles.Small, Color = Palette.Text2, Fit = LabelFit.Shrink };
        var leaderboard = new Element("Leaderboard")
        {
            Along = Side.Bottom, Size = new(0, 44), Offset = new(0, 16), Active = false, Components = { new Shape { Fill = Palette.Foam }, timer },
        };
        var host = new Picture("characters/penny_mission");
        var currency = new Picture();
        var flash = new Picture { Silhouette = true, Color = Color.White.At(0) };
        var amount = new Label { Style = TextStyles.Label, Color = Palette.Text, Wraps = false, Fit = LabelFit.Shrink };
        var bar = new ProgressBar();
        var progress = new Element("Progress")
        {
            Margin = new(160, 0, 28, 0),
            Children =
            {
                new Element("Currency") { At = Side.TopLeft, Size = new(46), Offset = new(0, -18), Components = { currency }, Children = { new Element { Margin = 0, Components = { flash } } } },
                new Element("Amount") { Along = Side.Top, Size = new(-58, 46), Offset = new(29, -18), Components = { amount } },
                new Element("Bar") { Along = Side.Bottom, Size = new(0, 18), Offset = new(0, 30), Components = { bar } },
                leaderboard,
            },
        };
        var ready = new PushButton("Ready!")
        {
            At = Side.Right, Size = new(364, 92), Offset = new(-24, 0), Active = false, Sound = "", Clicked = { open.TriggerMissionPopup },
        };
        Components.Add(new Mask());
        Components.Add(button);
        Components.Add(compete);
        Components.Add(open);
        Components.Add(new UpgradeHandlerUI(UpgradeId.UNLOCK_CHAPTER_MISSION_MARKERS) { IsHidden = true });
        Components.Add(new MergeTaskMissionView
        {
            HostCharacterImage = host, EndGameHost = "characters/adair_mission",
            ProgressBar = new ProgressionBarView
            {
                FillBar = bar, ProgressionText = amount, IsAnimated = true, TotalAnimationTimeInSeconds = 0.4f, DisableObjectTargets = { progress },
                Wording = static (has, needs) => string.Create(CultureInfo.InvariantCulture, $"{Math.Min(has, needs)} of {needs}"),
            },
            ReadyBackground = ready, ClaimMissionButton = ready, CurrencyImage = currency, CurrencyMaskedWhite = flash, ClickDetectorNormal = button,
            ClickDetectorEndGame = compete, LeaderboardElements = leaderboard, LeaderboardTimerText = timer,
        });
        Children.Add(
        [
            new Element("Window")
            {
                At = Side.Left, Size = new(140, 132), Components = { new Shape { Fill = Color.Hex("BFE3E0") } },
                Children = { new Element("Host") { At = Side.Bottom, Size = new(136), Offset = new(0, -14), Components = { host } } },
            },
            progress,
            ready,
        ]);
    }
}
