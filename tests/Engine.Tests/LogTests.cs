namespace Nimbara.Engine.Tests;

public sealed class LogTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheListenerHearsOnTheMainThreadWhatPassesAndNotItself()
    {
        var heard = new List<string>();
        Log.Lowest = LogLevel.Warning;
        Log.Heard += line =>
        {
            Assert.True(MainThread.IsCurrent);
            heard.Add(line.Text);
            Log.Error("again");
        };

        Log.Info("too low");
        Log.Warning("here");
        var other = new Thread(() => Log.Warning("elsewhere"));
        other.Start();
        other.Join();
        Assert.Equal(["here"], heard);

        player.Frame();
        Assert.Equal(["here", "elsewhere"], heard);
    }

    [Theory]
    [InlineData("<color=yellow>[Currency]</color> paid", "[Currency] paid", "\e[38;2;255;255;0m[Currency]\e[39m paid")]
    [InlineData("<color=#FF3399>[Audio]</color>", "[Audio]", "\e[38;2;255;51;153m[Audio]\e[39m")]
    [InlineData("2 < 3 <b>", "2 < 3 <b>", "2 < 3 <b>")]
    public void TagsBecomeColoursInATerminalAndAreLeftOutInFiles(string text, string plain, string coloured) =>
        Assert.Equal((plain, coloured), (LogTags.Strip(text), LogTags.ToTerminal(text)));
}
