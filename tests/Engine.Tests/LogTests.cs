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

    [Fact]
    public void NumbersReadTheSameOnEveryMachine()
    {
        Log.Info($"{0.5f} of {1234.5:N1} " + $"on {new DateTime(2026, 6, 1):d}");
        Assert.Equal("0.5 of 1,234.5 on 06/01/2026", player.LogLines[0].Text);
    }

    [Fact]
    public void AnExceptionNamesItsCause()
    {
        Log.Exception(new InvalidOperationException("Nothing is loaded.", new FormatException("no such cloud")), "The map");
        Assert.Equal("The map: InvalidOperationException: Nothing is loaded. (FormatException: no such cloud)", player.LogLines[0].Text);
    }

    [Fact]
    public void TheLogOfTheRunBeforeIsKeptAndHoldsNoTags()
    {
        var terminal = Console.Out;
        Console.SetOut(TextWriter.Null);
        using (var first = new ProgramLog(player.DataFolder, TimeProvider.System))
            first.Write(new LogLine(LogLevel.Information, "<color=red>[Sky]</color> clear", null));
        Console.SetOut(terminal);
        using (new ProgramLog(player.DataFolder, TimeProvider.System))
            Assert.EndsWith(" [Sky] clear\n", File.ReadAllText(Path.Combine(player.DataFolder, "log-before.txt")).ReplaceLineEndings("\n"));
    }

    [Fact]
    public void WhoeverLogsDoesNotNoticeThatTheTerminalWasClosed()
    {
        var terminal = Console.Error;
        using var log = new ProgramLog(player.DataFolder, TimeProvider.System);
        Console.SetError(new ClosedTerminal());
        try
        {
            log.Write(new LogLine(LogLevel.Error, "The roof leaks", null));
        }
        finally
        {
            Console.SetError(terminal);
        }

        log.Dispose();
        Assert.Contains("The roof leaks", File.ReadAllText(Path.Combine(player.DataFolder, "log.txt")));
    }

    [Theory]
    [InlineData("<color=yellow>[Currency]</color> paid", "[Currency] paid", "\e[38;2;255;255;0m[Currency]\e[39m paid")]
    [InlineData("<color=#FF3399>[Audio]</color>", "[Audio]", "\e[38;2;255;51;153m[Audio]\e[39m")]
    [InlineData("2 < 3 <b>", "2 < 3 <b>", "2 < 3 <b>")]
    public void TagsBecomeColoursInATerminalAndAreLeftOutInFiles(string text, string plain, string coloured) =>
        Assert.Equal((plain, coloured), (LogTags.Strip(text), LogTags.ToTerminal(text)));

    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }
}
