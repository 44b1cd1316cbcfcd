namespace Nimbara.CreatureWellness;

public sealed class SicknessConfig : JsonConfigObject
{
    public List<SicknessLevelConfig> SicknessLevels { get; set; } = [];
}

public sealed class SicknessLevelConfig : JsonConfigObject
{
    public int Level { get; set; }
    public int WelliesNeededLow { get; set; }
    public int WelliesNeededHigh { get; set; }
    public int Chance { get; set; }
}
