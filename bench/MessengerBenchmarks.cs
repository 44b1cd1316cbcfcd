using BenchmarkDotNet.Attributes;

namespace Nimbara.Bench;

/// <summary>
/// A frame of the office chat while the player scrolls through a hundred messages, drawn by the processor at the default
/// window size. 60 fps allow 16 ms.
/// </summary>
[MemoryDiagnoser]
public class MessengerBenchmarks
{
    private readonly HeadlessPlayer player = new();
    private readonly CanvasSheet sheet = new();
    private ScrollView scroll = null!;
    private int frame;

    [GlobalSetup]
    public void SetUp()
    {
        Scenes.Spawn(new MessengerLayer());
        EventManager.TriggerEvent(new NimbaraMessengerExpositionEvent(
            [.. StoryContent.LoadCutscenes().SelectMany(static cutscene => cutscene.Exposition).Where(static message => message.messageResponseData.Responses.Count == 0).Take(100)]));
        while (!player.Sees("Continue"))
        {
            if (player.Sees("Next"))
                player.Tap("Next");
            player.Frame();
        }

        player.Pass(2);
        scroll = Scenes.Get<ScrollView>()!;
        for (var i = 0; i < 240; i++)
            Scroll();
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        sheet.Dispose();
        player.Dispose();
    }

    [Benchmark]
    public void Scroll()
    {
        scroll.Position = new Vector2(0, 0.5f + 0.5f * MathF.Sin(frame++ * 0.02f));
        player.Frame();
        sheet.Draw(Runtime.Current.Canvases, 540, 1170);
    }
}
