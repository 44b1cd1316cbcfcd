namespace Trelvane.Core.Notification.Android;

public sealed class AndroidNotification : INotification
{
    public AndroidNotification() { }

    /// <summary>Wraps a notification that was shown or tapped.</summary>
    internal AndroidNotification(ScheduledNotification shown)
    {
        (Id, DeliveredChannel, Title, Body) = (shown.Id, shown.Channel, shown.Title, shown.Text);
        (DeliveryTime, Data, BadgeNumber) = (shown.At, shown.Data, shown.Number);
        (SmallIcon, LargeIcon) = (shown.SmallIcon, shown.LargeIcon);
    }

    public int? Id { get; set; }

    public string? Title { get; set; }

    public string? Body { get; set; }

    /// <summary>Not supported by Android.</summary>
    public string? SubTitle { get => null; set { } }

    public string? Data { get; set; }

    /// <summary>Android groups by channel.</summary>
    public string? Group { get => DeliveredChannel; set => DeliveredChannel = value; }

    public string? DeliveredChannel { get; set; }

    public int? BadgeNumber { get; set; } = 0;

    public bool ShouldAutoCancel { get; set; }

    /// <summary>Never null. <see cref="DateTime.MinValue"/> until it is set.</summary>
    public DateTime? DeliveryTime
    {
        get;
        set => field = value ?? throw new ArgumentNullException(nameof(value));
    } = DateTime.MinValue;

    public bool Scheduled { get; private set; }

    public string? SmallIcon { get; set; }

    public string? LargeIcon { get; set; }

    public void OnScheduled() => Scheduled = true;
}
