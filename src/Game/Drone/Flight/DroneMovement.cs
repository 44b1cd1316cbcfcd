namespace Nimbara.Drone;

/// <summary>
/// Flies the drone's camera round a creature. An invisible pilot circles the creature and casts rays at its surface. The
/// camera aims at the point that they hit, and moves up and down round it.
/// </summary>
public sealed class DroneMovement : Component
{
    /// <summary>The length of a physics step, in seconds.</summary>
    private const float Step = 1 / 50f;

    /// <summary>A vector that is shorter than this has no direction.</summary>
    private const float Negligible = 0.00001f;

    private readonly Subscriptions subscriptions = new();
    private readonly SceneObject dronePilot = new("Pilot") { Active = false };
    private readonly SceneObject drone = new("Drone");
    private readonly SceneObject cameraParent = new("Pitch");
    private readonly SceneObject cameraContainer;
    private DroneParameters droneParameters = new();
    private RadarPingConfig radarPingConfig = new();
    private Vector2 customDroneDirection = Vector2.One;
    private Vector2 inputDirection;
    private SceneObject? droneCollider;
    private float currentHorizontalRotationSpeed;
    private float verticalRotation;
    private float speedFactor;
    private float orbitRadius = 3;
    private float currentPulseTimer;
    private bool isDroneMoving;
    private bool startDrone;
    private bool isControllable = true;

    public DroneMovement(Camera camera)
    {
        DroneCamera = camera.Owner;
        cameraParent.Children.Add(DroneCamera);
        cameraContainer = new SceneObject("Aim") { Children = { cameraParent } };
    }

    /// <summary>The layers of creatures' surfaces, one bit each.</summary>
    public int CreatureLayer { get; init; } = 1 << Physics.UnseenLayer;

    public SceneObject DroneCamera { get; }

    public Vector3 GetDroneCameraOrientation() => Angles.FromRotation(DroneCamera.Rotation);

    /// <param name="creature">The creature that it follows.</param>
    /// <param name="collider">The surface that it flies round.</param>
    /// <param name="parameters">How it flies round this species.</param>
    public void SetDroneOrbitTarget(CreatureView creature, SceneObject collider, DroneParameters parameters)
    {
        (droneCollider, droneParameters, orbitRadius) = (collider, parameters, creature.MinFlightDistance);
        Owner.Position = collider.Position;
        Owner.SetParent(creature.Owner);
        Owner.LocalAngles = new Vector3(0, -30, 0);
        dronePilot.LocalPosition = new Vector3(0, dronePilot.LocalPosition.Y, orbitRadius);
        LookAt(dronePilot, collider.Position);
        drone.Position = dronePilot.Position;
        LookAt(cameraContainer, drone.Position);
        DroneCamera.LocalPosition = new Vector3(0, 0, orbitRadius);
        LookAt(DroneCamera, cameraContainer.Position);
        startDrone = dronePilot.Active = true;
    }

    protected override void OnCreated() => Owner.Children.Add([dronePilot, drone, cameraContainer]);

    protected override void OnEnabled()
    {
        radarPingConfig = ConfigService.Read<RadarPingConfig>(ConfigKey.Map_RadarPingConfig) ?? radarPingConfig;
        if (LocalSettingsManager.Instance is { PlayerControls: var controls })
            Reverse(controls.IsHorizontalDroneControlReversed, controls.IsVerticalDroneControlReversed);
        subscriptions.Add<OnVirtualJoystickDragStart>(e => (isDroneMoving, inputDirection) = (true, e.InputDirection * customDroneDirection));
        // Keeps the direction, in which the drone glides on.
        subscriptions.Add<OnVirtualJoystickDragEnd>(_ => isDroneMoving = false);
        subscriptions.Add<DroneControlsReversedEvent>(e => Reverse(e.IsHorizontalDroneControlsReversed, e.IsVerticalDroneControlsReversed));
        subscriptions.Add<DroneSetControllableEvent>(e => isControllable = e.ControllableState);
    }

    protected override void OnDisabled()
    {
        startDrone = dronePilot.Active = false;
        subscriptions.End();
    }

    protected override void OnUpdate()
    {
        if (!startDrone || !isControllable || !droneCollider.Exists())
            return;
        var change = isDroneMoving ? droneParameters.AccelerationCurve.At(Clock.Delta) : -droneParameters.DecelerationCurve.At(Clock.Delta);
        speedFactor = Math.Clamp(speedFactor + change, 0, droneParameters.MaxSpeedFactor);
        Circle(-inputDirection.X * currentHorizontalRotationSpeed * speedFactor * Clock.Delta * orbitRadius);
        verticalRotation -= inputDirection.Y * droneParameters.VerticalRotationSpeed * speedFactor * Clock.Delta;
        verticalRotation = ClampAngle(verticalRotation, droneParameters.MinVerticalRotationAngle, droneParameters.MaxVerticalRotationAngle);
        cameraParent.LocalAngles = new Vector3(verticalRotation, 0, 0);
        LookAt(DroneCamera, cameraContainer.Position);
        SendPulses();
    }

    protected override void OnPhysicsStep()
    {
        if (!startDrone || !Physics.Cast(new Ray(dronePilot.Position, dronePilot.Forward), out var hit, orbitRadius + 5, CreatureLayer))
            return;
        var normal = hit.Normal.Length() > Negligible ? Vector3.Normalize(hit.Normal) : Vector3.Zero;
        drone.Position = Vector3.Lerp(drone.Position, hit.Point + normal * orbitRadius, Step);
        cameraContainer.Position = Vector3.Lerp(cameraContainer.Position, hit.Point - normal * hit.Collider.Bounds.Size.Y / 2, Step);
        LookAt(cameraContainer, drone.Position);
        LimitSpeedOnCurve(normal, hit.Collider.Owner.Forward);
    }

    /// <summary>Keeps an angle within an arc, even if it has gone round past 360 degrees.</summary>
    public static float ClampAngle(float current, float min, float max)
    {
        var half = MathF.Abs((min - max + 180) % 360 - 180) / 2;
        var middle = min + half;
        var turn = middle - current - 360 * MathF.Floor((middle - current) / 360);
        if (turn > 180)
            turn -= 360;
        var excess = MathF.Abs(turn) - half;
        if (excess <= 0)
            return current;
        return -excess < turn && turn < excess ? middle : current + excess * MathF.Sign(turn);
    }

    private static void LookAt(SceneObject who, Vector3 point)
    {
        var way = point - who.Position;
        if (way.LengthSquared() > Negligible)
            who.Rotation = Angles.ToRotation(new Vector3(-MathF.Asin(way.Y / way.Length()), MathF.Atan2(way.X, way.Z), 0) * (180 / MathF.PI));
    }

    private void Reverse(bool horizontal, bool vertical) => customDroneDirection = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);

    private void Circle(float degrees)
    {
        var middle = droneCollider!.Position;
        dronePilot.Position = middle + Vector3.Transform(dronePilot.Position - middle, Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180));
        LookAt(dronePilot, middle);
    }

    /// <summary>Flies fast along the creature's sides, and slowly round its ends.</summary>
    private void LimitSpeedOnCurve(Vector3 normal, Vector3 forward)
    {
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(normal, forward), -1, 1)) * 180 / MathF.PI;
        var (speed, seconds) = MathF.Round(angle) == 90 ? (droneParameters.MaxHorizontalRotationSpeed, 2) : (droneParameters.MinHorizontalRotationSpeed, 1);
        // Every step is the first one of a new change that would take so many seconds.
        currentHorizontalRotationSpeed = float.Lerp(currentHorizontalRotationSpeed, speed, Ease.OutQuad.At(Step / seconds));
    }

    private void SendPulses()
    {
        currentPulseTimer += Clock.Delta;
        if (currentPulseTimer <= radarPingConfig.PulseRate)
            return;
        currentPulseTimer -= radarPingConfig.PulseRate;
        EventManager.TriggerEvent(new MapPassiveRadarPingEvent(radarPingConfig.PulseWaveFrontSpeed));
    }
}
