namespace Drennic.Debugging.UI;

/// <summary>Collects the game's log, even while it is hidden.</summary>
public sealed class DebugLogView : Component
{
    internal const int MostLines = 1000;

    private static readonly TextStyle style = new(Weight.SemiBold, 26, 33, Tabular: true);

    private readonly Subscriptions subscriptions = new();

    /// <summary>Holds the lines.</summary>
    public required Element Content { get; init; }

    /// <summary>The part that is shown and hidden.</summary>
    public required SceneObject ScrollView { get; init; }

    /// <summary>The newest line comes first.</summary>
    public bool AddToTop { get; init; } = true;

    /// <summary>Whether what the program logs is among the lines.</summary>
    public bool IsInGameLoggingEnabled { get; set; } = true;

    public void ShowLog(bool show) => ScrollView.Active = show;

    protected override void OnCreated()
    {
        Log.Heard += OnApplicationLogMessageReceived;
        ShowLog(false);
    }

    protected override void OnDestroyed() => Log.Heard -= OnApplicationLogMessageReceived;

    protected override void OnEnabled()
    {
        subscriptions.Add<DebugLogEvent>(AddEntry);
        subscriptions.Add<DebugClearLogEvent>(_ => ClearLog());
    }

    protected override void OnDisabled() => subscriptions.End();

    private void OnApplicationLogMessageReceived(LogLine line)
    {
        if (IsInGameLoggingEnabled)
            EventManager.TriggerEvent(new DebugLogEvent(line.Text, line.Level));
    }

    private void AddEntry(DebugLogEvent e)
    {
        if (Content.Children.Count >= MostLines)
            Content.Children[AddToTop ? MostLines - 1 : 0].DestroyNow();
        var line = Content.AddChild(new Element("Line") { Components = { new Label(e.Message) { Style = style, Color = ColorOf(e.LogType), Fit = LabelFit.Height } } });
        if (AddToTop)
            line.MoveToBack();
    }

    private void ClearLog()
    {
        foreach (var line in Content.Children.ToArray())
            line.Destroy();
    }

    private static Color ColorOf(LogLevel level) => level switch
    {
        LogLevel.Information => Color.White,
        LogLevel.Warning => new Color(1, 0.92156863f, 0.015686275f),
        _ => new Color(1, 0, 0),
    };
}
