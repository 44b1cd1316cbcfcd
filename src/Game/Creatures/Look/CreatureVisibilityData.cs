namespace Nimbara.Creatures;

/// <summary>The look of creatures that the player does not know yet.</summary>
public sealed class CreatureVisibilityData
{
    /// <summary>Draws the lines of an <see cref="Anomaly"/>. Each creature takes a copy.</summary>
    public Material HiddenMaterial { get; init; } = new(new Shader(CreatureMaterials.Read("lines"))) { IsTransparent = true, IsTwoSided = true, Order = 1 };

    /// <summary>How bright the lines are.</summary>
    public float HiddenFresnelPower { get; init; } = 3;

    /// <summary>The brightness of the lines during a reveal, which takes as long as the curve.</summary>
    public Curve PulseCurve { get; init; } = Curve.Through((0, 1), (0.5f, 2), (1, 1.2f), (1.7f, 2.4f), (2.5f, 1));

    /// <summary>How visible a hidden creature is, by the seconds since a pulse has passed it.</summary>
    public Curve RadarPulseCurve { get; init; } = Curve.Through((0, 0), (0.4f, 1), (1.5f, 0));
}
