using System.Globalization;

namespace Nimbara.Story;

/// <summary>The current mission beside the merge tasks. A tap opens it.</summary>
public sealed class MissionCard : Element
{
    private const float WindowHeight = 156;
    private const float Corner = 32;

    public MissionCard() : base("Mission")
    {
        Size = new Vector2(250, 248);
        var open = new MissionPopupTrigger();
        var button = new Button { Clicked = { open.TriggerMissionPopup } };
        var compete = new Button { Interactable = false, Clicked = { new PopupEventTrigger(PopupTemplateType.LeaderboardPopup).TriggerPopup } };
        var ready = new PushButton("Ready!")
        {
            At = Side.Bottom, Size = new(214, 78), Offset = new(0, 16), Active = false, Sound = "",
            Label = { Style = TextStyles.Button with { Size = 34 } },
            Clicked = { open.TriggerMissionPopup },
            Components = { new ScaleOnEnable { Ease = Ease.OutBack } },
        };
        var ring = new Element("Ring") { Margin = 0, Active = false, Components = { new Shape { Corner = Corner, Fill = null, Border = new(7, Palette.Yellow) } } };
        var host = new Picture("characters/penny_mission");
        var currency = new Picture();
        var flash = new Picture { Silhouette = true, Color = Color.White.At(0) };
        var amount = new Label { Style = new TextStyle(Weight.Bold, 34, 42, Tabular: true), Color = Color.White, Wraps = false, Fit = LabelFit.Shrink };
        var bar = new ProgressBar { Track = Color.Hex("4A7587"), Light = Color.Hex("FFE99F") };
        var timer = new Label { Style = TextStyles.Small with { Tabular = true }, Color = Palette.YellowLight, Align = Side.Center, Fit = LabelFit.Shrink };
        // In place of the bar, and on its ground.
        var leaderboard = new Element("Leaderboard")
        {
            Along = Side.Bottom, Size = new(-32, 40), Offset = new(0, 6), Active = false, Components = { new Shape { Fill = Palette.Ink2 }, timer },
        };
        var progress = new Element("Progress")
        {
            Along = Side.Bottom, Size = new(0, 248 - WindowHeight),
            Children =
            {
                new Element("Currency")
                {
                    At = Side.TopLeft, Size = new(44, 44), Offset = new(12, -8), Components = { currency },
                    Children = { new Element { Margin = 0, Components = { flash, new CurrencyLocation(RewardType.ALTERNATE) } } },
                },
                new Element("Amount") { Along = Side.Top, Size = new(-86, 44), Offset = new(20, -8), Components = { amount } },
                new Element("Bar") { Along = Side.Bottom, Size = new(-44, 16), Offset = new(0, 16), Components = { bar } },
                leaderboard,
            },
        };
        var sound = new SFXTrigger("new-progression");
        Components.Add(new Shape { Corner = Corner, Fill = Palette.Ink2, TakesTouches = true });
        Components.Add(new Mask());
        Components.Add(button);
        Components.Add(compete);
        Components.Add(open);
        Components.Add(sound);
        Components.Add(new MergeTaskMissionView
        {
            HostCharacterImage = host,
            EndGameHost = "characters/adair_mission",
            ProgressBar = new ProgressionBarView
            {
                FillBar = bar, ProgressionText = amount, IsAnimated = true, TotalAnimationTimeInSeconds = 0.4f, DisableObjectTargets = { progress },
                Wording = static (has, needs) => string.Create(CultureInfo.InvariantCulture, $"{Math.Min(has, needs):#,0} <size=26><color=#BFD6DE>of {needs:#,0}</color></size>"),
            },
            ReadyBackground = ring, ClaimMissionButton = ready, CurrencyImage = currency, CurrencyMaskedWhite = flash,
            SfxMissionComplete = sound, ClickDetectorNormal = button,
            ClickDetectorEndGame = compete, LeaderboardElements = leaderboard, LeaderboardTimerText = timer,
        });
        Children.Add(
        [
            new Element("Window")
            {
                Along = Side.Top, Size = new(0, WindowHeight),
                Components = { new Shape { Fill = new Fill.Radial(new(0.5f, 0.5f), 0.6f, (0, Color.Hex("5FC3C4")), (1, Color.Hex("2A7285"))) }, new Mask() },
                Children = { new Element("Host") { At = Side.Bottom, Size = new(158, 158), Offset = new(0, -8), Components = { host } } },
            },
            progress,
            ring,
            ready,
        ]);
    }
}
