using Nimbara.Samples;

var folder = args is ["--data", var given] ? given : Directory.CreateTempSubdirectory("nimbara-sample-").FullName;
return WindowHost.Run(new WindowOptions { Title = "Weather log", DataFolder = folder }, WeatherLog.Open);
