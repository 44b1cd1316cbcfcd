namespace Nimbara.Engine;

/// <summary>Whether the player looks at the program, and whether it is about to end. Read through <see cref="App"/>.</summary>
internal sealed class AppState
{
    /// <summary>The longest that unfinished work holds the program open.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly List<Task> unfinished = [];

    public bool IsFocused { get; private set; } = true;

    public int FramesPerSecond { get; set; } = 60;

    /// <summary>Asked to end; the frames go on until the work that was begun is done.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>Nothing is left to wait for.</summary>
    public bool CanEnd => IsClosing && !IsFocused && unfinished.TrueForAll(static work => work.IsCompleted);

    public void Close() => IsClosing = true;

    public void HoldOpen(Task work)
    {
        unfinished.RemoveAll(static done => done.IsCompleted);
        unfinished.Add(work);
    }

    /// <summary>Tells the components, once for each change.</summary>
    public void Focus(bool focused)
    {
        focused &= !IsClosing;
        if (IsFocused == focused)
            return;
        IsFocused = focused;
        if (!focused)
            Runtime.Current.Input.LetGo();
        Runtime.Current.Updates.TellFocus(focused);
    }
}
