namespace Nimbara.UI.Currency;

/// <summary>Lets currency fly to where it is counted.</summary>
public static class CurrencyCollectAnimator
{
    private const float Size = 96;
    private const int PiecesOfPayment = 3;

    /// <summary>The seconds between the pieces of a payment.</summary>
    private const float Interval = 0.09f;

    /// <param name="picture">What was collected.</param>
    /// <param name="start">Where, in the world.</param>
    /// <param name="target">Where it is counted.</param>
    /// <param name="landed">Called when it is there.</param>
    public static void AnimateCurrency(Sprite picture, Vector3 start, Element target, Action? landed = null)
    {
        if (target.GetInParents<Canvas>() is { Element: var canvas })
            _ = new FlyingPicture(picture, Size, canvas, start, target, landed);
    }

    /// <summary>Lets a payment fly to its balance, piece by piece.</summary>
    /// <param name="reward">The type of the reward, which decides where the pieces fly to.</param>
    /// <param name="picture">The key of the picture of a piece.</param>
    /// <param name="start">Where it is paid, in the world.</param>
    public static void Pay(RewardType reward, string picture, Vector3 start)
    {
        var locations = Scenes.GetAll<CurrencyLocation>();
        var place = locations.FirstOrDefault(location => location.RewardType == reward)
            ?? locations.FirstOrDefault(static location => location.RewardType == RewardType.NONE);
        if (place is null || !Assets.TryLoad<Sprite>(picture, out var piece))
            return;
        place.CurrencyUnitView?.AwaitArrival();
        AnimateCurrency(piece, start, place.Target, () => EventManager.TriggerEvent(new CurrencyLocationsWhiteEffectEvent([place.RewardType])));
        for (var i = 1; i < PiecesOfPayment; i++)
            Tweens.Delayed(i * Interval, () => AnimateCurrency(piece, start, place.Target)).Owner(place.Owner);
    }
}
