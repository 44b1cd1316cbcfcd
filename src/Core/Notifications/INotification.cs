namespace Trelvane.Core.Notification;

/// <summary>A notification of the platform.</summary>
public interface INotification
{
    int? Id { get; set; }

    string? Title { get; set; }

    string? Body { get; set; }

    string? SubTitle { get; set; }

    /// <summary>For the game, when a tap on the notification opens it.</summary>
    string? Data { get; set; }

    string? Group { get; set; }

    /// <summary>Shown on the game's icon.</summary>
    int? BadgeNumber { get; set; }

    /// <summary>Whether a tap removes it.</summary>
    bool ShouldAutoCancel { get; set; }

    /// <summary>By the player's clock.</summary>
    DateTime? DeliveryTime { get; set; }

    /// <summary>Whether the operating system has it.</summary>
    bool Scheduled { get; }

    string? SmallIcon { get; set; }

    string? LargeIcon { get; set; }
}
