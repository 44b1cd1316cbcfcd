namespace Nimbara.Engine;

/// <summary>Updates all tweens.</summary>
internal sealed class TweenEngine
{
    private readonly List<Tween> tweens = [];

    public void Add(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        tweens.Add(tween);
    }

    /// <summary>Tweens made by callbacks meanwhile begin in the next frame.</summary>
    public void Advance()
    {
        ForEach(null, static tween => tween.Advance(Runtime.Current.Time));
        Forget();
    }

    /// <summary>Tweens made by <paramref name="action"/> itself are not visited. A tween that throws is ended.</summary>
    public void ForEach(object? ownerOrId, Action<Tween> action)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            var tween = tweens[i];
            if (!IsLive(tween) || (ownerOrId is not null && !tween.Matches(ownerOrId)))
                continue;
            try
            {
                action(tween);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "A tween ends");
                tween.Kill();
            }
        }
    }

    private static bool IsLive(Tween tween) => tween is { IsOver: false, Container: null };

    private void Forget()
    {
        var kept = 0;
        for (var i = 0; i < tweens.Count; i++)
        {
            var tween = tweens[i];
            tween.IsListed = IsLive(tween);
            if (tween.IsListed)
                tweens[kept++] = tween;
        }

        tweens.RemoveRange(kept, tweens.Count - kept);
    }
}
