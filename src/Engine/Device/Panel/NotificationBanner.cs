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
        Components.Add(new Row { Padding = new(48, 32), Spacing = 32, Align = Side.Center, FitHeight = true });
        Children.Add(
        [
            Icon(notification.LargeIcon, 112, Color.White),
            new Element("Words")
            {
                Grow = 1, Components = { new Column { Spacing = 6, Stretch = true, FitHeight = true } },
                Children =
                {
                    new Element("Sender")
                    {
                        Components = { new Row { Spacing = 12, Align = Side.Center, FitHeight = true } },
                        Children = { Icon(notification.SmallIcon, 34, PhoneLook.Teal), Sender() },
                    },
                    PhoneLook.Text(notification.Title, PhoneLook.Name, PhoneLook.Ink),
                    PhoneLook.Text(notification.Text, PhoneLook.Small, PhoneLook.Faded),
                },
            },
        ]);
    }

    private static Element Sender()
    {
        var name = PhoneLook.Text(App.Name, PhoneLook.Small, PhoneLook.Teal);
        name.Grow = 1;
        return name;
    }

    private static Element Icon(string key, float size, Color color) => new("Icon")
    {
        Active = key.Length > 0 && Assets.Has<Sprite>(key), Size = new(size), Components = { new Picture(key) { Color = color } },
    };
}
