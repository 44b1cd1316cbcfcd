using Nimbara.Samples;

return WindowHost.Run(new WindowOptions { Title = "Giants" }, () => Stage.Open(args is [var species, ..] ? species : "bubbleback"));
