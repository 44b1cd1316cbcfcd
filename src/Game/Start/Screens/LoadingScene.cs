namespace Nimbara.Initialization;

/// <summary>Night over the town, and weather lines that hint at something very large.</summary>
public static class LoadingScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var stars = new Picture("backgrounds/stars") { RunsOn = true };
        yield return new Element("Loading")
        {
            Components = { new Canvas { Order = Layers.Loading } },
            Children =
            {
                new Element("Sky") { Margin = 0, Components = { new Shape { Fill = Night, TakesTouches = true, RunsOn = true } } },
                new Element("Stars")
                {
                    Along = Side.Top, Size = new(0, 1100),
                    Components = { stars, new TweenFade(stars) { StartValue = 1, EndValue = 0.4f, Duration = 2.5f, Curve = Ease.InOutSine, Loop = true, ActivateOnStart = true } },
                },
                new Element("Glow")
                {
                    Size = new(1500, 1500), Offset = new(0, 130),
                    Components = { new Shape { Fill = Glow }, new TweenScale { EndValue = 1.12f, Duration = 3, Curve = Ease.InOutSine, Loop = true, ActivateOnStart = true } },
                },
                new Element("Giant")
                {
                    Size = new(1400, 1400), Offset = new(0, 130),
                    Components = { new Picture("backgrounds/unseen_bubbleback") { Color = Color.Hex("D9FFF8") }, new Drift() },
                },
                new GameTitle(),
                new Element("Town") { Along = Side.Bottom, Size = new(0, 220), Components = { new Picture("backgrounds/town_night") { RunsOn = true } } },
                Activity(),
                Version(),
            },
        };
    }

    private static Element Activity()
    {
        var group = new Group();
        var bar = new ProgressBar { Track = Palette.Foam.At(0.25f) };
        var hint = new Label { Style = TextStyles.Body, Align = Side.Center, Color = Palette.Text2OnDark };
        return new Element("Activity")
        {
            At = Side.Bottom, Size = new(900, 140), Offset = new(0, 400),
            Components = { group, new MainMenuLoadingBar { CanvasGroup = group, FadeDuration = 0 } },
            Children =
            {
                new Element("Hint") { Along = Side.Top, Size = new(0, 60), Components = { hint, new RandomTextAfterTime(hint, Hints) } },
                new Element("Bar") { At = Side.Bottom, Size = new(600, 20), Components = { bar, new LoadingProgress(bar) } },
            },
        };
    }

    private static Element Version()
    {
        var text = new Label { Style = TextStyles.Version, Align = Side.Center, Color = Color.White.At(0.8f) };
        return new Element("Version")
        {
            Along = Side.Bottom, Size = new(0, 28), Offset = new(0, 20),
            Components = { text, new AgencyDeviceVersionUI { VersionText = text } },
        };
    }

    /// <summary>Also the first thing that the window shows.</summary>
    public static Fill Night { get; } = new Fill.Linear(90,
        (0, Color.Hex("0B2130")), (0.4f, Color.Hex("134558")), (0.72f, Color.Hex("1F6877")), (1, Color.Hex("0F3446")));

    private static Fill Glow { get; } = new Fill.Radial(Side.Center, 0.5f,
        (0, Color.Hex("9BEAE66B")), (0.5f, Color.Hex("5FC3C429")), (1, Color.Hex("5FC3C400")));

    private static IReadOnlyList<TextWithDuration> Hints => Assets.TryLoad<TextWithDuration[]>("hints/loading", out var hints) ? hints : [];
}
