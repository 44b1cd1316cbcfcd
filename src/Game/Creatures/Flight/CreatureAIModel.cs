namespace Nimbara.Creatures;

/// <summary>How a species moves on one path, authored in <c>content/creatures/flights.json</c>.</summary>
public sealed class CreatureAIModel : Model
{
    public CreatureType CreatureID { get; set; }

    public CreatureMovementType Type { get; init; }

    public FlightPathModel IdealPathPrefab { get; set; } = new();

    public EndOfPathInstruction EndOfPathInstruction { get; init; }

    /// <summary>Units a second, before all factors.</summary>
    public float Speed { get; init; } = 0.35f;

    /// <summary>How near the drone flies round it.</summary>
    public float MinFlightDistance { get; init; } = 15;

    /// <summary>While the drone is with one creature, the others make room by so much, up or down.</summary>
    public float AltitudeOffsetForDroneModeCreature { get; init; } = 20;

    /// <summary>Flies the path from its end to its beginning.</summary>
    public bool IsReversed { get; init; }

    /// <summary>Of the creature on its path.</summary>
    public float Scale { get; init; } = 0.01f;

    /// <summary>How a change of height sets in: from 0 to 1 over a time of 1.</summary>
    public Curve CollisionAvoidanceCurve { get; } = Curve.Through((0, 0), (1, 1));

    /// <summary>How much higher it flies while it gives way.</summary>
    public float YOffset { get; init; }

    /// <summary>Divides the time in which a change of height sets in.</summary>
    public float YOffsetSpeed { get; init; } = 15;

    /// <summary>The same flight for another species.</summary>
    public CreatureAIModel For(CreatureType species)
    {
        var flight = (CreatureAIModel)MemberwiseClone();
        flight.CreatureID = species;
        return flight;
    }
}
