namespace Nimbara.Engine;

/// <summary>A notification as it shows at the top of the screen.</summary>
internal static class NotificationBanner
{
    public static Element Build(ScheduledNotification notification, NotificationCenter center) => new("Notification")
    {
        At = Side.Top, Size = new(1000, 0), Offset = new(0, -60),
        Components =
        {
            new Shape { Corner = 40, Fill = PhoneLook.Foam, Shadow = PhoneLook.Lift, TakesTouches = true },
            new Button { Clicked = { () => center.Open(notification) } },
            new Column { Padding = new(48, 32), Spacing = 6, Stretch = true, FitHeight = true },
        },
        Children =
        {
            PhoneLook.Text(center.ChannelName(notification.Channel), PhoneLook.Small, PhoneLook.Teal),
            PhoneLook.Text(notification.Title, PhoneLook.Name, PhoneLook.Ink),
            PhoneLook.Text(notification.Text, PhoneLook.Small, PhoneLook.Faded),
        },
    };
}
