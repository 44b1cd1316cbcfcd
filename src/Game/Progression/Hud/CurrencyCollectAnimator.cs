namespace Nimbara.UI.Currency;

/// <summary>Lets something that was collected fly on an arc to where it is counted.</summary>
public static class CurrencyCollectAnimator
{
    private const float Size = 96;
    private const float Seconds = 0.7f;

    /// <summary>How far the way bends to the side, as a part of its length.</summary>
    private const float Bend = 0.28f;

    /// <param name="picture">What flies.</param>
    /// <param name="canvas">On which it flies.</param>
    /// <param name="start">Counted from the canvas' pivot.</param>
    /// <param name="target">Where it lands.</param>
    /// <param name="landed">Called when it is there.</param>
    public static void AnimateCurrency(Sprite picture, Element canvas, Vector2 start, Element target, Action? landed = null)
    {
        var flying = canvas.AddChild(new Element("Collected") { Size = new(Size), Components = { new Picture { Sprite = picture } } });
        flying.LocalPosition = new Vector3(start, 0);
        var begin = flying.Position;
        Tweens.To(static () => 0, Move, 1, Seconds).Ease(Ease.InOutCubic).Owner(flying).OnCompleted(Land);
        flying.ScaleTo(0.7f, Seconds).Ease(Ease.InCubic);

        void Move(float share)
        {
            // The target may move meanwhile, with the window.
            var way = target.Position - begin;
            var aside = new Vector3(way.Y, -way.X, 0) * (Bend * 4 * share * (1 - share) * (way.X < 0 ? 1 : -1));
            flying.Position = begin + way * share + aside;
        }

        void Land()
        {
            flying.Destroy();
            landed?.Invoke();
        }
    }
}
