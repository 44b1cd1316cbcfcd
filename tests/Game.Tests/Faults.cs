namespace Nimbara.Game.Tests;

/// <summary>What a content check found, shown whole: each line names the file and the entry to mend.</summary>
internal static class Faults
{
    public static void None(IEnumerable<string> found)
    {
        var text = string.Join('\n', found);
        Assert.True(text.Length == 0, text);
    }
}
