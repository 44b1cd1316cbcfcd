namespace Nimbara.Engine;

/// <summary>The state behind <see cref="App"/>: whether the program has the focus, and whether it is about to end.</summary>
internal sealed class AppState
{
    /// <summary>How long unfinished work can keep the program from ending.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly List<Task> unfinished = [];

    /// <summary>When the program was asked to end. Frames go on until all unfinished work is done.</summary>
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

    /// <summary>Whether the program was asked to end and has nothing left to wait for.</summary>
    public bool TryEnd()
    {
        if (closingSince is not { } since)
            return false;
        // Not left to the next frame, which may fail before it gets so far.
        Focus(false);
        if (Clock.RealTime - since > Patience.TotalSeconds)
            unfinished.Clear();
        return unfinished.TrueForAll(static work => work.IsCompleted);
    }

    /// <summary>Waits for work that began while the program was ending.</summary>
    public void Finish() => Task.WaitAny([Task.WhenAll(unfinished)], Patience);

    /// <summary>Tells the components when the focus changes.</summary>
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
