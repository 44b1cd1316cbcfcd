namespace Nimbara.Engine;

/// <summary>Whether the player looks at the program, and whether it is about to end. Read through <see cref="App"/>.</summary>
internal sealed class AppState
{
    /// <summary>The longest that unfinished work holds the program open.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly List<Task> unfinished = [];

    /// <summary>When the program was asked to end; the frames go on until the work that was begun is done.</summary>
    private double? closingSince;

    public bool IsFocused { get; private set; } = true;

    public int FramesPerSecond { get; set; } = 60;

    public bool KeepsScreenAwake { get; set; }

    public void Close() => closingSince ??= Clock.RealTime;

    public void HoldOpen(Task work)
    {
        unfinished.RemoveAll(static done => done.IsCompleted);
        unfinished.Add(work);
    }

    public Task WhenDone() => unfinished.TrueForAll(static work => work.IsCompleted) ? Task.CompletedTask
        : Task.WhenAny(Task.WhenAll(unfinished), Task.Delay(Patience));

    /// <summary>Whether the program was asked to end, and nothing is left to wait for. What takes too long is given up.</summary>
    public bool TryEnd()
    {
        if (closingSince is not { } since || IsFocused)
            return false;
        if (Clock.RealTime - since > Patience.TotalSeconds)
            unfinished.Clear();
        return unfinished.TrueForAll(static work => work.IsCompleted);
    }

    /// <summary>Lets the work end that was still begun while the program ended.</summary>
    public void Finish() => Task.WaitAny([Task.WhenAll(unfinished)], Patience);

    /// <summary>Tells the components, once for each change.</summary>
    public void Focus(bool focused)
    {
        focused &= closingSince is null;
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        // The player may have travelled meanwhile.
        TimeZoneInfo.ClearCachedData();
        if (!focused)
            Runtime.Current.Input.LetGo();
        Runtime.Current.Updates.TellFocus(focused);
    }
}
