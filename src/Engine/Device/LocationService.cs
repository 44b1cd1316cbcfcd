namespace Nimbara.Engine;

/// <summary>The location of the phone. Checks it about once a second, and reports it when the phone has moved far enough.</summary>
public sealed class LocationService
{
    private const double BetweenFixes = 1;

    /// <summary>The first fix is quick, because the phone remembers where it was.</summary>
    private const double FirstFix = 0.1;

    private const double MetresPerDegree = 111_320;
    private const double FarthestNorth = 85;

    private readonly PhoneMemory memory;
    private readonly Permissions permissions;
    private float accuracy = float.PositiveInfinity;
    private float distance = float.PositiveInfinity;
    private double nextFix;

    internal LocationService(PhoneMemory memory, Permissions permissions) => (this.memory, this.permissions) = (memory, permissions);

    /// <summary>The phone's own switch; while it is off, no program gets the location.</summary>
    public bool IsSwitchedOn
    {
        get => memory.HasLocationOn;
        set
        {
            memory.HasLocationOn = value;
            memory.Change();
        }
    }

    public LocationStatus Status { get; private set; }

    public LocationFix LastFix { get; private set; }

    /// <summary>The direction of the phone's top, in degrees clockwise from true north.</summary>
    public float Heading
    {
        get => memory.Heading;
        set
        {
            memory.Heading = (value % 360 + 360) % 360;
            memory.Change();
        }
    }

    public event Action<LocationFix>? Moved;

    /// <summary>Where the phone really is, even if no program may know it.</summary>
    public (double Latitude, double Longitude) Place
    {
        get => (memory.Latitude, memory.Longitude);
        private set
        {
            memory.Latitude = Math.Clamp(value.Latitude, -FarthestNorth, FarthestNorth);
            memory.Longitude = Math.IEEERemainder(value.Longitude, 360);
        }
    }

    /// <summary>In metres per second, in the direction of <see cref="Heading"/>.</summary>
    public float Speed { get; private set; }

    /// <summary>May be called several times: the finest accuracy and distance count.</summary>
    /// <param name="accuracy">In metres.</param>
    /// <param name="distance">How many metres the phone must move before the next fix.</param>
    public void Start(float accuracy = 10, float distance = 10)
    {
        (this.accuracy, this.distance) = (Math.Min(this.accuracy, accuracy), Math.Min(this.distance, distance));
        if (Status is LocationStatus.Starting or LocationStatus.Running)
            return;
        Status = LocationStatus.Starting;
        nextFix = Clock.RealTime + FirstFix;
    }

    public void Stop() => Status = LocationStatus.Stopped;

    /// <summary>Puts the phone somewhere else; the next fix reports it.</summary>
    public void MoveTo(double latitude, double longitude)
    {
        if (!double.IsFinite(latitude) || !double.IsFinite(longitude))
            return;
        Place = (latitude, longitude);
        memory.Change();
    }

    /// <summary>Keeps moving in the direction of <see cref="Heading"/>; 0 stops.</summary>
    public void Walk(float speed)
    {
        if (Speed != speed)
            memory.Change();
        Speed = speed;
    }

    internal void Advance()
    {
        if (Speed != 0)
            TakeStep(Speed * Clock.RealDelta);
        if (Status is not (LocationStatus.Starting or LocationStatus.Running))
            return;
        if (!IsSwitchedOn || !permissions.Has(Permissions.FineLocation))
            Status = LocationStatus.Failed;
        else if (Clock.RealTime >= nextFix)
            TakeFix();
    }

    private void TakeStep(double metres)
    {
        var (east, north) = Math.SinCos(Heading * Math.PI / 180);
        var (latitude, longitude) = Place;
        Place = (latitude + north * metres / MetresPerDegree, longitude + east * metres / (MetresPerDegree * Math.Cos(latitude * Math.PI / 180)));
    }

    private void TakeFix()
    {
        nextFix = Clock.RealTime + BetweenFixes;
        if (Status == LocationStatus.Running && MetresFromLastFix() < distance)
            return;
        Status = LocationStatus.Running;
        var time = (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        LastFix = new LocationFix(memory.Latitude, memory.Longitude, accuracy, time);
        Guard.Tell(Moved, LastFix);
    }

    private double MetresFromLastFix()
    {
        var north = memory.Latitude - LastFix.Latitude;
        var east = Math.IEEERemainder(memory.Longitude - LastFix.Longitude, 360) * Math.Cos(memory.Latitude * Math.PI / 180);
        return Math.Sqrt(north * north + east * east) * MetresPerDegree;
    }
}
