/// <summary>What the office says about a new level.</summary>
public sealed class LevelNote
{
    private static readonly string[] office = ["mandy", "caleb", "april", "sal", "rohan", "sunny", "magnus", "adair", "penny"];

    /// <summary>Who says it.</summary>
    public string Who { get; init; } = "penny";

    public required string Text { get; init; }

    /// <summary>The note for a level. The notes begin with level 2 and repeat after the last one.</summary>
    public static LevelNote Of(int level) =>
        Assets.TryLoad<LevelNote[]>("progression/level-notes", out var notes) ? notes[Math.Max(0, level - 2) % notes.Length] : new LevelNote { Text = "" };

    /// <summary>Two other people beside the one who speaks.</summary>
    public (string Left, string Right) Guests(int level)
    {
        var others = Array.FindAll(office, person => person != Who);
        return (others[2 * level % others.Length], others[(2 * level + 1) % others.Length]);
    }
}
