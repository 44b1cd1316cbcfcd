namespace Nimbara.UI.Look;

/// <summary>What a level gives, small and side by side.</summary>
public sealed class LevelGifts : Element
{
    private const float Side = 160;

    public LevelGifts() : base("Rewards")
    {
        Size = new Vector2(0, Side);
        Components.Add(new Row { Spacing = 24, Align = Engine.Side.Top });
    }

    /// <summary>What they lie on.</summary>
    public Color Ground { get; init; } = Palette.Mist;

    public void Show(IEnumerable<Reward> rewards)
    {
        foreach (var reward in rewards)
        {
            var gift = new PictureWell { Size = new(Side), Picture = { Sprite = AssetLoader.GetRewardSprite(reward) }, Ground = { Fill = Ground, Corner = 34 } };
            if (reward is { IsCurrency: true, RewardValueInt: > 0 })
                gift.Children.Add(new AmountTag(reward.RewardValueInt));
            Children.Add(gift);
        }
    }
}
