namespace Nimbara.HelpDesk;

/// <summary>What a player has said at the help desk, in a file for each account.</summary>
public sealed class HelpTalk
{
    private readonly string file;

    public HelpTalk(string? userId)
    {
        var folder = Path.Combine(App.DataFolder, "Support");
        var withoutAccount = Path.Combine(folder, "talk.json");
        file = userId is null ? withoutAccount : Path.Combine(folder, $"{userId}.json");
        if (!File.Exists(file) && File.Exists(withoutAccount))
            File.Move(withoutAccount, file);
        Lines = JsonFile.Read<List<string>>(file) ?? [];
    }

    /// <summary>What the player has written, oldest first.</summary>
    public List<string> Lines { get; }

    public void Add(string line)
    {
        Lines.Add(line);
        Disk.Try(() => JsonFile.Write(file, Lines), "The talk with the help desk cannot be kept");
    }
}
