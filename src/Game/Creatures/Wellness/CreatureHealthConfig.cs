using System.Globalization;

namespace Nimbara.CreatureWellness;

/// <summary>The levels of health, from 1 upwards; filling the last one cures.</summary>
public sealed class CreatureHealthConfig : JsonConfigObject
{
    public List<HealthLevelConfig>? HealthConfig { get; set; }
}

public sealed class HealthLevelConfig : JsonConfigObject
{
    public int Level { get; set; }
    public int WelliesNeededLow { get; set; }
    public int WelliesNeededHigh { get; set; }

    /// <summary>The weight of this level when a creature falls sick.</summary>
    public int Chance { get; set; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"Health {Level}: Wellies needed: {WelliesNeededLow}-{WelliesNeededHigh} spawn chance: {Chance * 100}%");
}
