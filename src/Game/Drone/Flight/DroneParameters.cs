namespace Nimbara.Drone;

/// <summary>How the drone flies round a creature. Speeds are degrees a second for each unit of distance, angles degrees.</summary>
public sealed class DroneParameters
{
    /// <summary>Along the creature's sides.</summary>
    public float MaxHorizontalRotationSpeed { get; init; } = 3;

    /// <summary>Round its ends.</summary>
    public float MinHorizontalRotationSpeed { get; init; } = 0.6f;

    public float VerticalRotationSpeed { get; init; } = 15;
    public float MaxVerticalRotationAngle { get; init; } = 66;
    public float MinVerticalRotationAngle { get; init; } = -66;

    /// <summary>What a frame adds to the speed factor, by its length.</summary>
    public Curve AccelerationCurve { get; init; } = Curve.Through((0, 0), (1, 2.5f));

    /// <summary>What a frame takes from the speed factor once the stick is let go, by its length.</summary>
    public Curve DecelerationCurve { get; init; } = Curve.Through((0, 0), (1, 1.6f));

    public float MaxSpeedFactor { get; init; } = 1;
}

public sealed class CreaturesDroneParameters
{
    public CreatureType CreatureType { get; init; }

    public DroneParameters DroneParameters { get; init; } = new();
}

/// <summary>Authored in <c>content/research/drone.json</c>.</summary>
public sealed class DroneParametersModel : Model
{
    public DroneParameters DefaultDroneParameters { get; init; } = new();

    public List<CreaturesDroneParameters> DroneParameters { get; init; } = [];

    public DroneParameters GetDroneParameters(CreatureType creature)
    {
        if (DroneParameters.Find(candidate => candidate.CreatureType == creature) is { } found)
            return found.DroneParameters;
        Log.Error($"Missing drone parameters for CreatureType '{creature}' setting default drone parameters");
        return DefaultDroneParameters;
    }
}
