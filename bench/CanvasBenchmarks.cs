using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>
/// A frame of the 2D tree on one core at the default window size, with movement, layout and drawing. Frames allocate
/// nothing once everything is set up.
/// </summary>
[MemoryDiagnoser]
public class CanvasBenchmarks
{
    private const int Width = 540;
    private const int Height = 1170;

    private HeadlessPlayer player = null!;
    private readonly CanvasSheet sheet = new();
    private BusyScreen screen = null!;

    [Params(100, 300, 1000)]
    public int Elements { get; set; }

    [Params(0, 60)]
    public int Moving { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        player = new HeadlessPlayer();
        Open();
        for (var i = 0; i < 60; i++)
            Frame();
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        sheet.Dispose();
        player.Dispose();
    }

    [Benchmark]
    public void Frame()
    {
        screen.Step();
        Runtime.Current.Canvases.Layout();
        sheet.Draw(Runtime.Current.Canvases, Width, Height);
    }

    /// <summary>Builds a new screen and draws it for the first time.</summary>
    [Benchmark]
    public void OpenScreen()
    {
        screen.Root.DestroyNow();
        Open();
        Frame();
    }

    private void Open()
    {
        screen = new BusyScreen(Elements, Moving);
        Scenes.Spawn(screen.Root);
    }
}
