namespace Nimbara.Leaderboards;

/// <summary>Something that can be won; its picture says it all.</summary>
public sealed class LeaderboardGift : Element
{
    public LeaderboardGift(Reward reward, Color ground) : base("Reward")
    {
        Size = new Vector2(128);
        Components.Add(new Shape { Corner = 28, Fill = ground });
        Children.Add(new Element { Margin = 14, Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(reward) } } });
    }
}
