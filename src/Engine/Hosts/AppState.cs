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

    /// <summary>Nothing is left to wait for, or it was waited for long enough.</summary>
    public bool CanEnd => closingSince is { } since && !IsFocused
        && (unfinished.TrueForAll(static work => work.IsCompleted) || Clock.RealTime - since > Patience.TotalSeconds);

    public void Close() => closingSince ??= Clock.RealTime;

    public void HoldOpen(Task work)
    {
        unfinished.RemoveAll(static done => done.IsCompleted);
        unfinished.Add(work);
    }

    /// <summary>Lets the work end that was still begun while the program ended.</summary>
    public void Finish() => Task.WhenAll(unfinished).ContinueWith(static _ => { }, TaskScheduler.Default).Wait(Patience);

    /// <summary>Tells the components, once for each change.</summary>
    public void Focus(bool focused)
    {
        focused &= closingSince is null;
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        if (!focused)
            Runtime.Current.Input.LetGo();
        Runtime.Current.Updates.TellFocus(focused);
    }
}
