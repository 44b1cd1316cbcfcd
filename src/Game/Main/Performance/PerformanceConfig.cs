namespace Nimbara.Performance;

public sealed class PerformanceConfig : Model
{
    public DevicePerformanceConfiguration DevicePerformanceConfiguration { get; set; } = new();
}
