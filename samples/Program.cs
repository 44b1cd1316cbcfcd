using Nimbara.Samples;

// Usage: samples [harbour] [--data FOLDER]
var folder = args is [.., "--data", var given] ? given : Directory.CreateTempSubdirectory("nimbara-sample-").FullName;
return args is ["harbour", ..]
    ? WindowHost.Run(new WindowOptions { Title = "Harbour", DataFolder = folder }, Harbour.Open)
    : WindowHost.Run(new WindowOptions { Title = "Weather log", DataFolder = folder }, WeatherLog.Open);
