using Nimbara.Samples;

var folder = Directory.CreateTempSubdirectory("nimbara-sample-").FullName;
return WindowHost.Run(new WindowOptions { Title = "Style sheet", DataFolder = folder }, StyleSheet.Open);
