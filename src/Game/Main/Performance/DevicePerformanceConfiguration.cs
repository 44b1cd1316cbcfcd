namespace Nimbara.Performance;

public sealed class DevicePerformanceConfiguration : JsonConfigObject
{
    public int FPSforNormal { get; set; } = 60;

    public int FPSforBatterySaver { get; set; } = 45;
}
