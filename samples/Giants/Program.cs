using Nimbara.Samples;

// N shows the next species, G another look, R lets an anomaly reveal itself, E makes the creature glad,
// U lets you meet it; dragging turns it.
var folder = Directory.CreateTempSubdirectory("nimbara-sample-").FullName;
return WindowHost.Run(new WindowOptions { Title = "Giants", DataFolder = folder }, () => Stage.Open(args is [var species, ..] ? species : "bubbleback"));
