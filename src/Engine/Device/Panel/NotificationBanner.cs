namespace Nimbara.Engine;

/// <summary>A notification as it shows at the top of the screen.</summary>
internal sealed class NotificationBanner : Element
{
    public NotificationBanner(ScheduledNotification notification, NotificationCenter center) : base("Notification")
    {
        At = Side.Top;
        Size = new(1000, 0);
        Offset = new(0, -60);
        Components.Add(new Shape { Corner = 40, Fill = PhoneLook.Foam, Shadow = PhoneLook.Lift, TakesTouches = true });
        Components.Add(new Button { Clicked = { () => center.Open(notification) } });
        Components.Add(new Column { Padding = new(48, 32), Spacing = 6, Stretch = true, FitHeight = true });
        Children.Add(
        [
            PhoneLook.Text(App.Name, PhoneLook.Small, PhoneLook.Teal),
            PhoneLook.Text(notification.Title, PhoneLook.Name, PhoneLook.Ink),
            PhoneLook.Text(notification.Text, PhoneLook.Small, PhoneLook.Faded),
        ]);
    }
}
