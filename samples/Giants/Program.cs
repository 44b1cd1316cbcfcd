using Nimbara.Samples;

// Drag to rotate the creature. N: next species, G: next look, R: reveal an anomaly, E: make it happy, U: meet it.
return WindowHost.Run(new WindowOptions { Title = "Giants" }, () => Stage.Open(args is [var species, ..] ? species : "bubbleback"));
