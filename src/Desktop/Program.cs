using Drennic.Cloud;
using Nimbara;
using Nimbara.Engine;

const string help = """
    Usage: nimbara [OPTIONS]

      --data FOLDER     keeps the game in this folder instead of your user profile
      --servers FOLDER  shares accounts and leaderboards with all games that use this folder
      --verbose         writes a complete log
      --help            shows these lines
    """;

// The folder may not exist yet. If it cannot be created, the game itself reports that.
var folder = Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Nimbara");
string? servers = null;
var lowestLogLevel = LogLevel.Warning;
while (args is not [])
{
    switch (args)
    {
        case ["--data", { Length: > 0 } other, .. var rest]:
            (folder, args) = (Path.GetFullPath(other), rest);
            break;
        case ["--servers", { Length: > 0 } other, .. var rest]:
            (servers, args) = (Path.GetFullPath(other), rest);
            break;
        case ["--verbose", .. var rest]:
            (lowestLogLevel, args) = (LogLevel.Information, rest);
            break;
        case ["--help" or "-h", ..]:
            Console.WriteLine(help);
            MessageBox.ShowWithoutTerminal(help);
            return 0;
        default:
            Console.Error.WriteLine(help);
            MessageBox.ShowWithoutTerminal(help);
            return 2;
    }
}

return WindowHost.Run(new WindowOptions { DataFolder = folder, Icon = "AppIcon" }, () => NimbaraGame.Start(new LocalCloud(servers), lowestLogLevel));
