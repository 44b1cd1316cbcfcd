namespace Nimbara.Engine.Tests;

public sealed class ScreenRecorderTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string?> told = [];

    public void Dispose() => player.Dispose();

    [Fact]
    public void ANewFilmMayBeginBeforeTheLastOneIsWritten()
    {
        Record();
        Record();
        player.Until(() => told.Count == 4);
        Assert.All(told, Assert.Null);
        Assert.Empty(player.LogLines);
    }

    [Fact]
    public void AFullDiskEndsTheRecordingAndNotTheNextOne()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a file that is always full.");
        var film = Path.Combine(Directory.CreateDirectory(Path.Combine(player.DataFolder, "Film")).FullName, "last.avi");
        File.CreateSymbolicLink(film, "/dev/full");
        player.Phone.Recorder.Start(told.Add);
        player.Until(() => !player.Phone.Recorder.IsRecording);
        Assert.Contains(player.LogLines, line => line.Text.StartsWith("The film breaks off", StringComparison.Ordinal));

        File.Delete(film);
        Record();
        player.Until(() => told.Count == 3);
        Assert.All(told, Assert.Null);
        Assert.NotNull(Film.Open(film));
    }

    [Fact]
    public void ASharedFilmIsStillThereWhenItsPreviewHasClosed()
    {
        Record();
        player.Phone.Recorder.Share(told.Add);
        player.Phone.Recorder.Discard(told.Add);
        player.Until(() => told.Count == 4);
        Assert.All(told, Assert.Null);
        Assert.NotNull(Film.Open(new Uri(Assert.Single(player.OpenedAddresses)).LocalPath));
    }

    private void Record()
    {
        player.Phone.Recorder.Start(told.Add);
        player.Pass(0.3);
        player.Phone.Recorder.Stop(told.Add);
    }
}
