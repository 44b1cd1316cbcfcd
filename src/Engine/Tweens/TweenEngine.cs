namespace Nimbara.Engine;

/// <summary>All tweens of the run.</summary>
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

    /// <summary>Moves all on that were there before; what their callbacks make begins in the next frame.</summary>
    public void Advance(Time time)
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            if (IsLive(tweens[i]))
                Advance(tweens[i], time);
        }

        Forget();
    }

    /// <summary>Calls for every tween there is; what it makes itself is left alone.</summary>
    public void ForEach(object? ownerOrId, Action<Tween> action)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (IsLive(tweens[i]) && (ownerOrId is null || tweens[i].Matches(ownerOrId)))
                action(tweens[i]);
        }
    }

    private static bool IsLive(Tween tween) => tween is { IsOver: false, Container: null };

    private static void Advance(Tween tween, Time time)
    {
        try
        {
            tween.Advance(time);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "A tween ends");
            tween.Kill();
        }
    }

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
