namespace Nimbara.Drone;

/// <summary>
/// Flies the drone's camera round a creature. A pilot circles the creature and feels for its surface; the camera aims at
/// where the pilot finds it, and nods up and down about that point.
/// </summary>
public sealed class DroneMovement : Component
{
    /// <summary>Of the physics, in seconds.</summary>
    private const float Step = 1 / 50f;

    private const float Unsaid = 0.00001f;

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

    /// <summary>One bit for each layer on which creatures' surfaces are.</summary>
    public int CreatureLayer { get; init; } = 1 << Physics.UnseenLayer;

    public SceneObject DroneCamera { get; }

    public Vector3 GetDroneCameraOrientation() => Angles.FromRotation(DroneCamera.Rotation);

    /// <param name="creature">Whom it follows.</param>
    /// <param name="collider">The surface round which it flies, and its middle.</param>
    /// <param name="parameters">How it flies there.</param>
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
        // The direction stays: the drone glides on in it.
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
        var normal = hit.Normal.Length() > Unsaid ? Vector3.Normalize(hit.Normal) : Vector3.Zero;
        var share = Math.Clamp(Step, 0, 1);
        drone.Position = Vector3.Lerp(drone.Position, hit.Point + normal * orbitRadius, share);
        cameraContainer.Position = Vector3.Lerp(cameraContainer.Position, hit.Point - normal * hit.Collider.Bounds.Size.Y / 2, share);
        LookAt(cameraContainer, drone.Position);
        LimitSpeedOnCurve(normal, hit.Collider.Owner.Forward);
    }

    /// <summary>The arc between two angles is kept, whichever way round the angle was reached.</summary>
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
        if (way.LengthSquared() > Unsaid)
            who.Rotation = Angles.ToRotation(new Vector3(-MathF.Asin(way.Y / way.Length()), MathF.Atan2(way.X, way.Z), 0) * (180 / MathF.PI));
    }

    private void Reverse(bool horizontal, bool vertical) => customDroneDirection = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);

    private void Circle(float degrees)
    {
        var middle = droneCollider!.Position;
        dronePilot.Position = middle + Vector3.Transform(dronePilot.Position - middle, Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180));
        LookAt(dronePilot, middle);
    }

    /// <summary>Fast along the sides, where the surface runs with the creature, and slow round its ends.</summary>
    private void LimitSpeedOnCurve(Vector3 normal, Vector3 forward)
    {
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(normal, forward), -1, 1)) * 180 / MathF.PI;
        var (speed, seconds) = MathF.Round(angle) == 90 ? (droneParameters.MaxHorizontalRotationSpeed, 2) : (droneParameters.MinHorizontalRotationSpeed, 1);
        // As if a change of so many seconds began anew with every step.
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
