namespace Trelvane.Maps;

/// <summary>
/// The player on the map: stands still in its middle while the land moves, sends out a pulse every few seconds, and reaches
/// the creatures near by.
/// </summary>
public sealed class PlayerMapAvatar : MapEntity
{
    /// <summary>The frame time, in seconds, for which the growth of the ring is tuned.</summary>
    private const float PlainFrame = 0.0167f;

    private static PlayerMapAvatar? instance;

    private float currentPulseTimer;
    private float currentPulseRadius;
    private Color pulseColour = Color.White.At(0);

    /// <summary>The newest one, or null when it is gone.</summary>
    public static PlayerMapAvatar? Instance => instance.Exists() ? instance : null;

    /// <summary>The pulse, a ring of radius 1 whose material takes a colour.</summary>
    public required Renderer PulseSpriteObj { get; init; }

    /// <summary>A ring of radius 1 around all that the player can reach.</summary>
    public required SceneObject PlayerRadiusRootIndicator { get; init; }

    public RadarPingConfig RadarPingConfig { get; set; } = new();

    /// <summary>In the world, as x and z.</summary>
    public Vector2 FlatPosition => Flat(Owner.Position);

    public float SelectionRadius => RadarPingConfig.PulseRadius + RadarPingConfig.SelectionTolerance;

    public bool IsInRadius(Vector2 flatPos) => Vector2.Distance(flatPos, FlatPosition) <= SelectionRadius;

    public bool IsInRadius(Vector3 position) => IsInRadius(Flat(position));

    protected override void OnCreated() => instance = this;

    /// <summary>The player stays in the middle while the map moves.</summary>
    protected override void OnLateUpdate()
    {
        var config = RadarPingConfig;
        currentPulseTimer += Clock.Delta;
        if (currentPulseTimer > config.PulseRate)
        {
            currentPulseTimer -= config.PulseRate;
            currentPulseRadius = 0;
            pulseColour = Color.White.At(config.PulseTransparency);
            EventManager.TriggerEvent(new MapPassiveRadarPingEvent(config.PulseWaveFrontSpeed));
        }

        currentPulseRadius += MathF.Abs(currentPulseRadius - config.PulseRadius) / config.PulseResponseSpeed * (Clock.Delta / PlainFrame);
        if (currentPulseRadius / config.PulseRadius > config.PulseColourRadialCutoff)
            pulseColour = pulseColour.At(pulseColour.A - config.PulseColourDecayRate * Clock.Delta);

        PulseSpriteObj.Material.Set("color", pulseColour);
        PulseSpriteObj.Owner.LocalScale = new(currentPulseRadius, 1, currentPulseRadius);
        PlayerRadiusRootIndicator.LocalScale = new(config.PulseRadius, 1, config.PulseRadius);
    }

    private static Vector2 Flat(Vector3 position) => new(position.X, position.Z);
}
