namespace Nimbara.Engine;

/// <summary>What a phone gives the game. The simulated one stands behind it; the game never asks which.</summary>
public static class Device
{
    private static Phone Phone => Runtime.Current.Services.Phone;

    public static LocationService Location => Phone.Location;
    public static Permissions Permissions => Phone.Permissions;
    public static NotificationCenter Notifications => Phone.Notifications;
    public static SystemPages Pages => Phone.Pages;
    public static bool IsOnline => Phone.IsOnline;
    public static int ApiLevel => Phone.ApiLevel;
}

/// <summary>One simulated phone: its parts, and the switches that a panel or a test turns.</summary>
public sealed class Phone
{
    public LocationService Location { get; } = new();
    public Permissions Permissions { get; } = new();
    public NotificationCenter Notifications { get; } = new();
    public SystemPages Pages { get; } = new();
    public bool IsOnline { get; set; } = true;
    public int ApiLevel { get; set; } = 34;
}

public enum LocationStatus
{
    Stopped,
    Starting,
    Running,
    Failed,
}

/// <summary>Degrees, metres, and seconds since 1970.</summary>
public readonly record struct LocationFix(double Latitude, double Longitude, float Accuracy, double Time);

public sealed class LocationService
{
    /// <summary>The phone's own switch for the location, off means that no program gets it.</summary>
    public bool IsSwitchedOn { get; set; } = true;
    public LocationStatus Status { get; internal set; }
    public LocationFix LastFix { get; internal set; }
    public event Action<LocationFix>? Moved;
    public void Start(float accuracy = 10, float distance = 10) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
    /// <summary>Puts the phone somewhere else; the next fix tells.</summary>
    public void MoveTo(double latitude, double longitude) => throw new NotImplementedException();
    private void Tell() => Moved?.Invoke(LastFix);
}

public enum PermissionAnswer
{
    Granted,
    Denied,
    /// <summary>Denied, and the phone does not ask again.</summary>
    DeniedForGood,
}

public sealed class Permissions
{
    public bool Has(string permission) => throw new NotImplementedException();
    /// <summary>Asks the player unless it is decided already. The answer may come before the call returns.</summary>
    public void Request(string permission, Action<PermissionAnswer> answered) => throw new NotImplementedException();
    /// <summary>What the player, a panel or a test decides.</summary>
    public void Decide(string permission, PermissionAnswer answer) => throw new NotImplementedException();
}

public sealed record ScheduledNotification(int Id, string Channel, string Title, string Text, DateTime At, string Data);

public sealed class NotificationCenter
{
    public IReadOnlyList<ScheduledNotification> Scheduled => throw new NotImplementedException();
    /// <summary>The one whose tap opened the program, or null.</summary>
    public ScheduledNotification? OpenedBy { get; set; }
    /// <summary>On the main thread, when one is due while the program runs.</summary>
    public event Action<ScheduledNotification>? Delivered;
    public void RegisterChannel(string id, string name, string description) => throw new NotImplementedException();
    public void Schedule(ScheduledNotification notification) => throw new NotImplementedException();
    public void Cancel(int id) => throw new NotImplementedException();
    public void CancelAll() => throw new NotImplementedException();
    public void Dismiss(int id) => throw new NotImplementedException();
    public void DismissAll() => throw new NotImplementedException();
    private void Tell(ScheduledNotification due) => Delivered?.Invoke(due);
}

/// <summary>The phone's own pages, by name; while one is open the game has lost the focus.</summary>
public sealed class SystemPages
{
    public string? Open { get; private set; }
    public event Action<string>? Opened;
    public void Show(string page) { Open = page; Opened?.Invoke(page); }
    public void Close() => Open = null;
}
