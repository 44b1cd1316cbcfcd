using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// Plays the game without a window, for tests and benchmarks: moves the clock, uses the fingers, reads the screen.
/// Things are found by their visible text or their object's name.
/// </summary>
public sealed class HeadlessPlayer : IDisposable
{
    private const double FrameTime = 1 / 60.0;

    private readonly HeadlessOptions options;
    private readonly ManualCalendar calendar;
    private readonly RecordedLog log = new();
    private readonly Runtime runtime;
    private readonly FrameLoop loop;

    public HeadlessPlayer(HeadlessOptions? options = null)
    {
        this.options = options ??= new HeadlessOptions();
        calendar = new ManualCalendar(options.Start, options.Zone);
        DataFolder = options.DataFolder ?? Directory.CreateTempSubdirectory("nimbara-").FullName;
        runtime = new Runtime(new HostServices
        {
            DataFolder = DataFolder,
            Random = new Random(options.Seed),
            Calendar = calendar,
            Output = log,
            Screen = new HeadlessScreen(options.Window),
        });
        loop = new FrameLoop(runtime);
    }

    public string DataFolder { get; }

    public Phone Phone => runtime.Services.Phone;

    /// <summary>Every line logged so far.</summary>
    public IReadOnlyList<LogLine> LogLines => log.Lines;

    public void Frame(int count = 1)
    {
        for (; count > 0; count--)
        {
            calendar.Advance(FrameTime);
            loop.RunFrame(FrameTime);
        }
    }

    /// <summary>Lets game time pass, frame by frame.</summary>
    public void Pass(double seconds) => Frame((int)Math.Ceiling(seconds / FrameTime - 1e-6));

    /// <summary>Moves the calendar at once, as when the program was closed meanwhile.</summary>
    public void SkipTo(DateTimeOffset time) => calendar.Set(time);
    /// <summary>Frames until the condition holds; fails with what the screen reads when it does not in time.</summary>
    public void Until(Func<bool> condition, double seconds = 10) => throw new NotImplementedException();

    public void Tap(string textOrName) => throw new NotImplementedException();
    public void Tap(Vector2 canvasPoint) => throw new NotImplementedException();
    public void Tap(Element element) => throw new NotImplementedException();
    public void Drag(Element from, Element to, double seconds = 0.2) => throw new NotImplementedException();
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.2) => throw new NotImplementedException();
    public void Press(Vector2 canvasPoint) => throw new NotImplementedException();
    public void MoveTo(Vector2 canvasPoint) => throw new NotImplementedException();
    public void Release() => throw new NotImplementedException();
    public void Wheel(Vector2 canvasPoint, float notches) => throw new NotImplementedException();
    public void Type(string text) => throw new NotImplementedException();
    public void PressKey(Key key) => throw new NotImplementedException();
    public void SetFocus(bool focused) => throw new NotImplementedException();

    /// <summary>The visible element with this text or name, or null.</summary>
    public Element? Find(string textOrName) => throw new NotImplementedException();
    public bool Sees(string textOrName) => throw new NotImplementedException();
    /// <summary>All visible text from top to bottom, a line each.</summary>
    public string Read() => throw new NotImplementedException();
    public void SavePicture(string file, int width = 540, int height = 1170) => throw new NotImplementedException();
    /// <summary>Loses the focus, waits for what the game still does, ends.</summary>
    public void Close() => throw new NotImplementedException();
    public void Dispose()
    {
        runtime.End();
        if (options.DataFolder is null)
            Directory.Delete(DataFolder, recursive: true);
    }
}

public sealed record HeadlessOptions
{
    /// <summary>A temporary one, deleted at the end, when null.</summary>
    public string? DataFolder { get; init; }
    public int Seed { get; init; } = 1;
    public DateTimeOffset Start { get; init; } = new(2026, 6, 1, 9, 0, 0, TimeSpan.Zero);
    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;
    public Vector2 Window { get; init; } = new(540, 1170);
}
