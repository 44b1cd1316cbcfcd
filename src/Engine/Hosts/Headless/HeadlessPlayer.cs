using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Plays the game without a window, for tests and benchmarks: moves the clock, uses the fingers, reads the screen.
/// Things are found by their visible text or their object's name; what is not there fails with what the screen reads.
/// Points are units of the canvas from its lower left.
/// </summary>
public sealed partial class HeadlessPlayer : IDisposable
{
    private const double FrameTime = 1 / 60.0;

    /// <summary>A frame for work from other threads, in which game time all but stands still.</summary>
    private const double NoTime = 1e-6;

    /// <summary>Real time, for machines that are busy with other things.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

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
        Stopwatch? waited = null;
        do
        {
            for (var end = Clock.RealTime + seconds; Clock.RealTime < end; Frame())
            {
                if (condition())
                    return;
            }

            waited ??= Stopwatch.StartNew();
        }
        // What another thread brings may take game time of its own, such as a screen that fades in once it is loaded.
        while (WaitForOtherThreads(condition, waited));
        if (!condition())
            throw new TimeoutException(FormattableString.Invariant($"It did not happen within {seconds} s. {WhatIsSeen()}"));
    }

    /// <summary>Work on other threads knows nothing of the game's clock, so it gets its time once that has run out.</summary>
    /// <returns>Whether some of it arrived before the condition held.</returns>
    private bool WaitForOtherThreads(Func<bool> condition, Stopwatch waited)
    {
        while (waited.Elapsed < patience && !condition())
        {
            Thread.Sleep(1);
            var arrives = runtime.MainThread.HasWork;
            Frame(NoTime);
            if (arrives)
                return true;
        }

        return false;
    }

    private void Frame(double elapsed)
    {
        calendar.Advance(elapsed);
        loop.RunFrame(elapsed);
    }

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
        for (var waited = Stopwatch.StartNew(); WaitForOtherThreads(runtime.App.TryEnd, waited);)
            continue;
    }

    public void SavePicture(string file, int width = 540, int height = 1170)
    {
        using var sheet = new CanvasSheet();
        sheet.Draw(runtime.Canvases, width, height);
        using var picture = sheet.Picture.Copy();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    public void Dispose()
    {
        runtime.End();
        if (options.DataFolder is null)
            Directory.Delete(DataFolder, recursive: true);
    }
}
