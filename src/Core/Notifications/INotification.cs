namespace Trelvane.Core.Notification;

/// <summary>A notification of the operating system.</summary>
public interface INotification
{
    int? Id { get; set; }

    string? Title { get; set; }

    string? Body { get; set; }

    string? SubTitle { get; set; }

    /// <summary>Data for the game when the player taps the notification.</summary>
    string? Data { get; set; }

    string? Group { get; set; }

    /// <summary>The number on the game's icon.</summary>
    int? BadgeNumber { get; set; }

    /// <summary>Whether it disappears when tapped.</summary>
    bool ShouldAutoCancel { get; set; }

    /// <summary>In local time.</summary>
    DateTime? DeliveryTime { get; set; }

    /// <summary>Whether it was passed to the operating system.</summary>
    bool Scheduled { get; }

    string? SmallIcon { get; set; }

    string? LargeIcon { get; set; }
}
