using System.Globalization;
using BenchmarkDotNet.Running;
using Nimbara.Bench;
using Nimbara.Bench.Map;
using Nimbara.Bench.Saves;
using Nimbara.Bench.Sky;

if (args is ["saves", var folder, var saved, var begun])
    return SaveLoop.Run(folder, int.Parse(saved, CultureInfo.InvariantCulture), int.Parse(begun, CultureInfo.InvariantCulture));

if (args is ["openings"])
    return Openings.Run();

if (args is ["map" or "giants"])
    return MapFrames.Measure(giants: args is ["giants"]);

if (args is ["sky"])
    return SkyFinding.Measure();

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
return 0;
