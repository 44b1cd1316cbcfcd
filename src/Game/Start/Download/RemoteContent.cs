namespace Nimbara.AssetManagement;

/// <summary>Content that does not come with the game: a list at an address names its files, the data folder keeps them.</summary>
/// <param name="listAddress">The files lie beside the list. Empty when there is no such content.</param>
public sealed class RemoteContent(string listAddress)
{
    private RemoteFile[] files = [];

    /// <summary>The list or one of its files could not be downloaded.</summary>
    public event Action<FailedContentOperation>? Failed;

    private static string Folder => Path.Combine(App.DataFolder, "Content");

    /// <summary>Reads the list, and lets the game use what was downloaded before.</summary>
    public async Task Refresh()
    {
        if (listAddress is "")
            return;
        var answer = await Web.Get(listAddress);
        try
        {
            var listed = Definitions.Parse<RemoteFile[]>(Checked(answer).Text, listAddress);
            Array.ForEach(listed, static file => PlaceOf(file));
            files = listed;
        }
        catch (Exception exception)
        {
            Failed?.Invoke(new FailedContentOperation(listAddress, listAddress, exception));
        }

        Assets.AddFolder(Directory.CreateDirectory(Folder).FullName);
    }

    /// <summary>How much of these groups is still to be downloaded.</summary>
    public long GetDownloadSize(IReadOnlyCollection<string> labels) => Missing(labels).Sum(file => file.Bytes);

    /// <param name="labels">The groups whose files are fetched, one after another.</param>
    /// <param name="received">Hears how many bytes arrived.</param>
    /// <returns>Whether nothing is missing now.</returns>
    public async Task<bool> Download(IReadOnlyCollection<string> labels, Action<int> received)
    {
        foreach (var file in Missing(labels).ToArray())
        {
            var address = listAddress[..(listAddress.LastIndexOf('/') + 1)] + file.Path;
            try
            {
                var body = new MemoryStream();
                Checked(await Web.GetStreamed(address, (_, block) =>
                {
                    body.Write(block.Span);
                    received(block.Length);
                }));
                WholeFile.Write(PlaceOf(file), body.ToArray());
            }
            catch (Exception exception)
            {
                Failed?.Invoke(new FailedContentOperation(file.Path, address, exception));
            }
        }

        Assets.AddFolder(Folder);
        return !Missing(labels).Any();
    }

    /// <summary>Removes what was downloaded.</summary>
    public static void Clear()
    {
        if (Directory.Exists(Folder))
            Directory.Delete(Folder, recursive: true);
    }

    private IEnumerable<RemoteFile> Missing(IReadOnlyCollection<string> labels) =>
        files.Where(file => labels.Contains(file.Label) && !IsHere(file));

    private static bool IsHere(RemoteFile file) =>
        new FileInfo(PlaceOf(file)) is { Exists: true } place && place.Length == file.Bytes;

    /// <summary>The list comes from outside: it must not lead out of the folder.</summary>
    private static string PlaceOf(RemoteFile file)
    {
        var place = Path.GetFullPath(file.Path, Folder);
        return place.StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? place
            : throw new InvalidDataException($"\"{file.Path}\" lies outside the game's content.");
    }

    private static WebAnswer Checked(WebAnswer answer) =>
        answer.Outcome is WebOutcome.Success ? answer : throw new IOException(answer.Error);
}
