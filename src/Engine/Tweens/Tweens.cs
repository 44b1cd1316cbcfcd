namespace Nimbara.Engine;

/// <summary>Makes tweens, and controls them by owner, target or id.</summary>
public static class Tweens
{
    public const Ease DefaultEase = Ease.OutQuad;

    private static TweenEngine Engine => Runtime.Current.Tweens;

    internal static Func<float, float> DefaultShape { get; } = static t => DefaultEase.At(t);

    public static Tween To(Func<float> get, Action<float> set, float end, float duration) => Make(null, get, set, end, duration, float.Lerp);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) => Make(null, get, set, end, duration, Color.Mix);

    public static Sequence Sequence()
    {
        var sequence = new Sequence();
        Engine.Add(sequence);
        return sequence;
    }

    /// <summary>Calls an action after a delay.</summary>
    public static Tween Delayed(float seconds, Action action) => Sequence().Interval(seconds).Call(action);

    /// <param name="ownerOrId">Their owner, target or id.</param>
    /// <param name="complete">Jumps to the end first, with all callbacks.</param>
    public static void Kill(object ownerOrId, bool complete = false) => Engine.ForEach(ownerOrId, tween => End(tween, complete));

    public static void Pause(object ownerOrId) => Engine.ForEach(ownerOrId, static tween => tween.Pause());

    public static void Play(object ownerOrId) => Engine.ForEach(ownerOrId, static tween => tween.Play());

    public static void Complete(object ownerOrId, bool withCallbacks = true) => Engine.ForEach(ownerOrId, tween => tween.Complete(withCallbacks));

    internal static Tween Make<T>(object? target, Func<T> get, Action<T> set, T end, float duration, Func<T, T, float, T> mix)
    {
        var tween = new ValueTween<T>(target, get, set, end, mix) { Seconds = duration };
        Engine.Add(tween);
        return tween;
    }

    private static void End(Tween tween, bool complete)
    {
        if (complete)
            tween.Complete();
        tween.Kill();
    }
}
