using System.Diagnostics;
using System.Globalization;
using Nimbara.Game.Tests;

namespace Nimbara.Bench;

/// <summary>
/// Opens the shop a few times and prints the longest frame of each opening, drawn by the processor at the default window
/// size. Frames of more than 34 ms would be noticeable.
/// </summary>
internal static class Openings
{
    private const int Times = 10;
    private const int Frames = 60;

    public static int Run()
    {
        using var game = GameHarness.Playing();
        using var sheet = new CanvasSheet();
        // Waits for the work of the first few seconds.
        game.Player.Pass(10);
        PlayFrames();
        for (var time = 1; time <= Times; time++)
        {
            EventManager.TriggerEvent(new PopupOpenShopEvent("bench"));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"Opening {time}: at most {PlayFrames():0.0} ms a frame"));
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
            PlayFrames();
        }

        return 0;

        double PlayFrames() => Enumerable.Range(0, Frames).Max(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            game.Player.Frame();
            sheet.Draw(Runtime.Current.Canvases, 540, 1170);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        });
    }
}
