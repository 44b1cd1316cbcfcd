using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Plays the game without a window, for tests and benchmarks: moves the clock, uses the fingers, reads the screen.
/// Things are found by their visible text or their object's name; what is not there fails with what the screen reads.
/// Points are units of the canvas from its lower left.
/// </summary>
public sealed class HeadlessPlayer : IDisposable
{
    private const double FrameTime = 1 / 60.0;

    /// <summary>A frame for work from other threads, in which game time all but stands still.</summary>
    private const double NoTime = 1e-6;

    private readonly HeadlessOptions options;
    private readonly ManualCalendar calendar;
    private readonly HeadlessScreen screen;
    private readonly RecordedLog log = new();
    private readonly List<string> opened = [];
    private readonly Runtime runtime;
    private readonly FrameLoop loop;

    public HeadlessPlayer(HeadlessOptions? options = null)
    {
        this.options = options ??= new HeadlessOptions();
        calendar = new ManualCalendar(options.Start, options.Zone);
        screen = new HeadlessScreen(options.Window);
        DataFolder = options.DataFolder ?? Directory.CreateTempSubdirectory("nimbara-").FullName;
        runtime = new Runtime(new HostServices
        {
            DataFolder = DataFolder,
            Random = new Random(options.Seed),
            Calendar = calendar,
            Output = log,
            Screen = screen,
            KeepsStep = true,
            Network = options.Network ?? new NoNetwork(),
            OpenAddress = address => opened.Add(address.AbsoluteUri),
        });
        loop = new FrameLoop(runtime);
    }

    public string DataFolder { get; }

    public Phone Phone => runtime.Phone;

    /// <summary>Every line logged so far.</summary>
    public IReadOnlyList<LogLine> LogLines => log.Lines;

    /// <summary>The web addresses that the player's browser would have shown.</summary>
    public IReadOnlyList<string> OpenedAddresses => opened;

    #region Time

    public void Frame(int count = 1)
    {
        for (; count > 0; count--)
            Frame(FrameTime);
    }

    /// <summary>Lets game time pass, frame by frame.</summary>
    public void Pass(double seconds) => Frame((int)Math.Ceiling(seconds / FrameTime - 1e-6));

    /// <summary>Moves the calendar at once, as when the program was closed meanwhile.</summary>
    public void SkipTo(DateTimeOffset time) => calendar.Set(time);

    /// <summary>Frames until the condition holds; fails with what the screen reads when it does not in time.</summary>
    /// <param name="condition">Looked at between frames.</param>
    /// <param name="seconds">The most game time that may pass.</param>
    public void Until(Func<bool> condition, double seconds = 10)
    {
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end; Frame())
        {
            if (condition())
                return;
        }

        if (!WaitForOtherThreads(condition))
            throw new TimeoutException($"It did not happen within {seconds} s. {WhatIsSeen()}");
    }

    /// <summary>Work on other threads knows nothing of the game's clock, so it gets its time once that has run out.</summary>
    private bool WaitForOtherThreads(Func<bool> condition)
    {
        var waited = Stopwatch.StartNew();
        while (!condition())
        {
            if (waited.Elapsed > AppState.Patience)
                return false;
            Thread.Sleep(1);
            Frame(NoTime);
        }

        return true;
    }

    private void Frame(double elapsed)
    {
        calendar.Advance(elapsed);
        loop.RunFrame(elapsed);
    }

    #endregion

    #region Fingers and keys

    /// <summary>Taps what reads or is named so; fails when something else lies above it.</summary>
    public void Tap(string textOrName) => TapScreen(Locate(textOrName));

    public void Tap(Element element) => TapScreen(CenterOf(element));

    public void Tap(Vector2 point) => TapScreen(ToScreen(point));

    public void Drag(Element from, Element to, double seconds = 0.2) => DragOnScreen(CenterOf(from), CenterOf(to), seconds);

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.2) => DragOnScreen(ToScreen(from), ToScreen(to), seconds);

    public void Press(Vector2 point, int finger = 0)
    {
        runtime.Input.Move(ToScreen(point), finger);
        runtime.Input.Press(finger);
        Frame();
    }

    public void MoveTo(Vector2 point, int finger = 0)
    {
        runtime.Input.Move(ToScreen(point), finger);
        Frame();
    }

    public void Release(int finger = 0)
    {
        runtime.Input.Release(finger);
        Frame();
    }

    /// <param name="point">Where the mouse is.</param>
    /// <param name="notches">Positive when turned away from the player.</param>
    public void Wheel(Vector2 point, float notches)
    {
        runtime.Input.Move(ToScreen(point));
        runtime.Input.Scroll(notches);
        Frame();
    }

    public void Type(string text)
    {
        runtime.Input.Type(text);
        Frame();
    }

    /// <summary>Presses a key while the others are held.</summary>
    public void PressKey(Key key, params ReadOnlySpan<Key> held)
    {
        foreach (var other in held)
            runtime.Input.PressKey(other);
        runtime.Input.PressKey(key);
        Frame();
        runtime.Input.ReleaseKey(key);
        foreach (var other in held)
            runtime.Input.ReleaseKey(other);
    }

    private void TapScreen(Vector2 place)
    {
        runtime.Input.Move(place);
        runtime.Input.Press();
        Frame();
        runtime.Input.Release();
        Frame();
    }

    private void DragOnScreen(Vector2 from, Vector2 to, double seconds)
    {
        runtime.Input.Move(from);
        runtime.Input.Press();
        Frame();
        var steps = Math.Max(1, (int)Math.Round(seconds / FrameTime));
        for (var step = 1; step <= steps; step++)
        {
            runtime.Input.Move(Vector2.Lerp(from, to, (float)step / steps));
            Frame();
        }

        runtime.Input.Release();
        Frame();
    }

    private Vector2 ToScreen(Vector2 point) => Vector2.Transform(point, runtime.Canvases.Frame.ToScreen);

    private static Vector2 CenterOf(Element element) => Canvas.ToScreen(element, element.Rect.Center);

    #endregion

    #region The program's window

    /// <summary>The player turns to another window, or comes back.</summary>
    public void SetFocus(bool focused)
    {
        screen.HasFocus = focused;
        Frame();
    }

    /// <summary>Loses the focus, waits for what the game still does, ends.</summary>
    public void Close()
    {
        App.Quit();
        Frame();
        WaitForOtherThreads(() => runtime.App.CanEnd);
    }

    public void SavePicture(string file, int width = 540, int height = 1170)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        runtime.Canvases.Draw(surface.Canvas, width, height);
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    #endregion

    #region Eyes

    /// <summary>The visible element with this text or name, or null. One that can be touched comes before one that is covered.</summary>
    public Element? Find(string textOrName)
    {
        var matches = Matches(textOrName);
        return (matches.Find(IsInReach).Element ?? matches.FirstOrDefault().Element);
    }

    public bool Sees(string textOrName) => Find(textOrName) is not null;

    /// <summary>All visible text from top to bottom, a line each.</summary>
    public string Read() => string.Join('\n', ScreenReader.Look()
        .Where(sight => sight.Text.Length > 0)
        .OrderByDescending(sight => MathF.Round(sight.Place.Top)).ThenBy(sight => sight.Place.Left)
        .Select(sight => sight.Text));

    private Vector2 Locate(string textOrName)
    {
        var matches = Matches(textOrName);
        if (matches.Count == 0)
            throw new InvalidOperationException($"Nothing here reads or is named \"{textOrName}\". {WhatIsSeen()}");
        if (matches.Find(IsInReach) is { Element: not null } inReach)
            return inReach.Place.Center;
        throw new InvalidOperationException(
            $"\"{textOrName}\" lies behind \"{Canvas.HitAll(matches[0].Place.Center)[0]}\". {WhatIsSeen()}");
    }

    /// <summary>Those that read so; if there are none, those that are named so.</summary>
    private static List<ScreenReader.Sight> Matches(string textOrName)
    {
        var sights = ScreenReader.Look();
        var text = ScreenReader.OnOneLine(textOrName);
        List<ScreenReader.Sight> reading = [.. sights.Where(sight => sight.Text.Length > 0 && sight.Text == text)];
        return reading.Count > 0 ? reading : [.. sights.Where(sight => sight.Element.Name == textOrName)];
    }

    /// <summary>Whether a touch there goes to the thing itself, or to the control that it is a part of.</summary>
    private static bool IsInReach(ScreenReader.Sight sight)
    {
        if (Canvas.HitAll(sight.Place.Center) is not [var top, ..])
            return true;
        return top.IsBelow(sight.Element) || sight.Element.IsBelow(top) || HandlerOf(top) == HandlerOf(sight.Element);
    }

    private static SceneObject? HandlerOf(SceneObject? at)
    {
        while (at is not null && at.Get<IClick>() is null && at.Get<IPress>() is null && at.Get<IDragBegin>() is null)
            at = at.Parent;
        return at;
    }

    private string WhatIsSeen() => Read() is { Length: > 0 } text ? $"The screen reads:\n{text}" : "The screen shows no text.";

    #endregion

    public void Dispose()
    {
        runtime.End();
        if (options.DataFolder is null)
            Directory.Delete(DataFolder, recursive: true);
    }
}
