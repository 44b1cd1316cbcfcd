namespace Nimbara.CreatureWellness;

/// <summary>A bar for each level of health. The current one is taller than the others.</summary>
public sealed class HealthBars : Element
{
    private static readonly CurrencyLook look = CurrencyLook.Of(CurrencyType.WELLNESS);

    /// <param name="isOnLight">Whether the background is light.</param>
    public HealthBars(bool isOnLight = false) : base("Health bars")
    {
        var nodes = GameParameters.Current.CreatureWellnessConfig.Levels.Select(level => Bar(level.Level, isOnLight)).ToArray();
        Size = new Vector2(0, 40);
        Components.Add(new Row { Spacing = 10, Align = Side.Left });
        View = new CreatureHealthView { HealthNodes = [.. nodes.Select(static node => node.Get<ProgressionBarView>()!)] };
        View.CurrentNodeChanged += current =>
        {
            foreach (var (i, node) in nodes.Index())
                node.Size = new Vector2(0, i == current ? 40 : 24);
        };
        Components.Add(View);
        Children.Add(nodes);
    }

    public CreatureHealthView View { get; }

    private static Element Bar(int level, bool isOnLight)
    {
        var bar = new ProgressBar
        {
            Fill = isOnLight ? look.Fill : Color.Hex("5FD3C8"), Light = Color.Hex(isOnLight ? "8FE0D6" : "C9F7F0"), Track = isOnLight ? Palette.Rule : Color.Hex("5B7E8D"),
        };
        return new Element($"Level {level}")
        {
            Grow = 1, Size = new(0, 24), Components = { bar, new ProgressionBarView { FillBar = bar, IsAnimated = true, TotalAnimationTimeInSeconds = 0.5f } },
        };
    }
}
