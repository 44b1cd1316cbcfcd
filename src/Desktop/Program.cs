using Drennic.Cloud;
using Nimbara;
using Nimbara.Engine;

var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Nimbara");
switch (args)
{
    case []:
        break;
    case ["--data", var other]:
        folder = Path.GetFullPath(other);
        break;
    default:
        Console.Error.WriteLine("Usage: nimbara [--data FOLDER]");
        return 2;
}

return WindowHost.Run(new WindowOptions { DataFolder = folder, Icon = "AppIcon" }, static () => NimbaraGame.Start(new LocalCloud()));
