using System.IO.Compression;
using System.Text;

namespace Nimbara.Debug;

/// <summary>Adds the player's saved game to a report, and their place in the story.</summary>
public sealed class BugReportSubmitHook(BugReportComposer composer) : Component
{
    /// <summary>Call it right before the report is submitted.</summary>
    public void OnBeforeReportSubmit()
    {
        if (!composer.IsValid || GameStateManager.Instance is not { } game)
            return;
        composer.Attach(new BugReportAttachment("Dump.bin", "application/octet-stream", Pack("UserState.json", game.AsJson())));
        composer.Description.Text += BuildStoryState();
    }

    public string BuildStoryState() => GameStateManager.Instance?.StoryState is { } story
        ? $"\n\n**Game Information**\nChapter: {story.currentChapterID}\nMission: {story.currentMissionID}\n"
        : "";

    private static byte[] Pack(string name, string text)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = archive.CreateEntry(name).Open())
            entry.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }
}
