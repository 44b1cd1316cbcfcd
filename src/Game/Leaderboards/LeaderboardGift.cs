namespace Nimbara.Leaderboards;

/// <summary>The picture of a reward.</summary>
public sealed class LeaderboardGift : Element
{
    public LeaderboardGift(Reward reward, Color ground) : base("Reward")
    {
        Size = new Vector2(128);
        Components.Add(new Shape { Corner = 28, Fill = ground });
        Children.Add(new Element { Margin = 14, Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(reward) } } });
    }
}
