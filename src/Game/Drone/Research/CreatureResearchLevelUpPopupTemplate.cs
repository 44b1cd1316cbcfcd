namespace Nimbara.CreatureResearch;

/// <summary>A dark card with the creature's shape on it, above the map.</summary>
public sealed class CreatureResearchLevelUpPopupTemplate : PopupFrame
{
    private static readonly Color light = Color.Hex("DFFFFA");

    public CreatureResearchLevelUpPopupTemplate()
    {
        var bar = new ProgressBar { Track = Color.Hex("0B2A38") };
        var count = new Label { Style = TextStyles.Item, Color = Palette.Text, Align = Side.Center };
        var score = new Label { Style = TextStyles.Moment with { Size = 76 }, Color = Palette.Text, Align = Side.Center };
        var discovery = new Label("New discovery") { Style = TextStyles.Moment with { Size = 76 }, Color = Color.White, Align = Side.Center, Fit = LabelFit.Shrink };
        var creature = new Picture();
        var barFlash = new Shape { Corner = 30, Fill = Color.White, Color = Color.White.At(0) };
        var creatureFlash = new Picture { Silhouette = true, Color = Color.White.At(0) };
        var accept = new PushButton("Continue") { At = Side.Bottom, Size = new(792, 146), Offset = new(0, 64), Label = { Style = TextStyles.BigButton } };
        var progress = new Element("Progress")
        {
            Along = Side.Top, Pivot = Side.Center, Size = new(-128, 60), Offset = new(0, -850), Components = { bar },
            Children =
            {
                new Element("Flash") { Margin = 0, Components = { barFlash } },
                new Element("Count")
                {
                    At = Side.Center, Size = new(304, 76), Components = { new Shape { Corner = 38, Fill = Palette.Foam } },
                    Children = { new Element { Margin = 0, Components = { count } } },
                },
            },
        };
        Show(
            new Panel("Research result")
            {
                Size = new(920, 1180), Surface = { Corner = 60, Fill = Fill.TopDown(Color.Hex("1D5E73"), Color.Hex("12394B")), Border = new(5, light.At(0.35f)), Shadow = new(new(0, -18), 26, Palette.Shade.At(0.45f)) },
                Components = { new Mask() },
                Children =
                {
                    new Isobars(0.12f),
                    new Element("Glow")
                    {
                        At = Side.Top, Size = new(920), Offset = new(0, 100),
                        Components = { new Shape { Fill = new Fill.Radial(Side.Center, 0.5f, (0, light.At(0.5f)), (0.5f, light.At(0.16f)), (1, light.At(0))) } },
                    },
                    new Element("Creature")
                    {
                        At = Side.Top, Pivot = Side.Center, Size = new(560), Offset = new(0, -350), Components = { creature },
                        Children = { new Element("Flash") { Margin = 0, Components = { creatureFlash } } },
                    },
                    new Element("Discovery") { Along = Side.Top, Pivot = Side.Center, Size = new(-80, 92), Offset = new(0, -706), Components = { discovery } },
                    progress,
                    new Element("Score")
                    {
                        At = Side.TopLeft, Pivot = Side.Center, Size = new(176), Offset = new(128, -124),
                        Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 14, Fill = Palette.Yellow, Shadow = new(new(0, -10), 12, Palette.Shade.At(0.4f)) } },
                        Children = { new Element { Margin = 0, Components = { score } } },
                    },
                    accept,
                },
            },
            // The only button appears at the end of the animation.
            new Label(), new RoundButton("icons/close", "Close"), accept);
        Components.Add(new CreatureResearchLevelUpPopupView
        {
            ProgressBar = new ProgressionBarView { FillBar = bar, ProgressionText = count, Wording = static (score, needed) => $"{Math.Min(score, needed)}/{needed}" }, ProgressBarWhiteEffect = barFlash,
            CreatureImage = creature, CreatureWhiteEffect = creatureFlash, ResearchScoreText = score, NewDiscoveryText = discovery, AcceptButton = accept,
        });
    }
}
