using Nimbara.Samples;

// Arguments: [harbour] [--data FOLDER]
var folder = args is [.., "--data", var given] ? given : null;
var (title, open) = args is ["harbour", ..] ? ("Harbour", (Action)Harbour.Open) : ("Weather log", WeatherLog.Open);
return WindowHost.Run(new WindowOptions { Title = title, DataFolder = folder }, open);
