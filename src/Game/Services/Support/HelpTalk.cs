namespace Nimbara.HelpDesk;

/// <summary>What was said at the help desk, kept in a file.</summary>
public sealed class HelpTalk
{
    private readonly string file;

    public HelpTalk(string file)
    {
        this.file = file;
        Lines = JsonFile.Read<List<string>>(file) ?? [];
    }

    /// <summary>What the player has written, oldest first.</summary>
    public List<string> Lines { get; }

    public void Add(string line)
    {
        Lines.Add(line);
        try
        {
            JsonFile.Write(file, Lines);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The talk with the help desk cannot be kept: {exception.Message}");
        }
    }
}
