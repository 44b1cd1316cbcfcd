using Nimbara.Samples;

// Usage: samples [harbour | look] [--data FOLDER]
var folder = args is [.., "--data", var given] ? given : Directory.CreateTempSubdirectory("nimbara-sample-").FullName;
var (title, open) = args switch
{
    ["harbour", ..] => ("Harbour", (Action)Harbour.Open),
    ["look", ..] => ("Style sheet", StyleSheet.Open),
    _ => ("Weather log", WeatherLog.Open),
};
return WindowHost.Run(new WindowOptions { Title = title, DataFolder = folder }, open);
