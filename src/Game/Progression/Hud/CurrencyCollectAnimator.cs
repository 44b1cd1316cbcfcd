using Drennic.Events;
using Nimbara.Rewards;

namespace Nimbara.UI.Currency;

/// <summary>Lets something that was collected fly on an arc to where it is counted.</summary>
public static class CurrencyCollectAnimator
{
    private const float Size = 96;
    private const float Seconds = 0.7f;

    /// <summary>How far the way bends to the side, as a part of its length.</summary>
    private const float Bend = 0.28f;

    /// <summary>Between the pieces of one payment, in seconds.</summary>
    private const float Interval = 0.09f;

    private const int PiecesOfPayment = 3;

    /// <summary>Lets a payment fly to its balance, piece by piece.</summary>
    /// <param name="reward">Decides where to.</param>
    /// <param name="picture">The key of the picture of a piece.</param>
    /// <param name="start">Where it is paid, in the world.</param>
    public static void Pay(RewardType reward, string picture, Vector3 start)
    {
        var locations = Scenes.GetAll<CurrencyLocation>();
        var place = locations.FirstOrDefault(location => location.RewardType == reward) ?? locations.FirstOrDefault(static location => location.RewardType == RewardType.NONE);
        if (place?.Owner.GetInParents<Canvas>() is not { Element: var canvas } || !Assets.TryLoad<Sprite>(picture, out var piece))
            return;
        for (var i = 0; i < PiecesOfPayment; i++)
        {
            var isFirst = i == 0;
            Tweens.Delayed(i * Interval, () => AnimateCurrency(piece, canvas, new Vector2(start.X, start.Y) - new Vector2(canvas.Position.X, canvas.Position.Y), place.Element, isFirst ? Flash : null)).Owner(place);
        }

        void Flash() => EventManager.TriggerEvent(new CurrencyLocationsWhiteEffectEvent([place.RewardType]));
    }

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
