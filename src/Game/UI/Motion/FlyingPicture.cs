namespace Nimbara.Animation;

/// <summary>Something that flies on an arc to where it belongs, and is gone when it is there.</summary>
public sealed class FlyingPicture : Element
{
    /// <summary>How long the flight takes.</summary>
    public const float Seconds = 0.7f;

    /// <summary>How far the way bends to the side, as a part of its length.</summary>
    private const float Bend = 0.28f;

    /// <param name="picture">What flies.</param>
    /// <param name="size">At the start.</param>
    /// <param name="canvas">Above everything of which it flies.</param>
    /// <param name="start">In the world.</param>
    /// <param name="target">It may move meanwhile, with the window.</param>
    /// <param name="landed">Called when it is there.</param>
    public FlyingPicture(Sprite picture, float size, Element canvas, Vector3 start, Element target, Action? landed = null) : base("Flying")
    {
        Size = new Vector2(size);
        Components.Add(new Picture { Sprite = picture });
        canvas.Children.Add(this);
        Position = start;
        this.ScaleTo(0.6f, Seconds).Ease(Ease.InCubic);
        Tweens.To(static () => 0, Move, 1, Seconds).Ease(Ease.InOutCubic).Owner(this).OnCompleted(Land);

        void Move(float share)
        {
            var way = target.Position - start;
            var aside = new Vector3(way.Y, -way.X, 0) * (way.X < 0 ? Bend : -Bend);
            Position = start + way * share + aside * (4 * share * (1 - share));
        }

        void Land()
        {
            Destroy();
            landed?.Invoke();
        }
    }
}
