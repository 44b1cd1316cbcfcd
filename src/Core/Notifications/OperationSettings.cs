namespace Trelvane.Core.Notification;

[Flags]
public enum OperationSettings
{
    NoQueue = 0,

    /// <summary>Keeps notifications with a time in a queue until the player leaves.</summary>
    Queue = 1,

    /// <summary>Cancels all scheduled notifications when the player returns.</summary>
    ClearQueueOnForeground = 2,

    /// <summary>Returns cancelled notifications to the queue if they are marked to be rescheduled.</summary>
    RescheduleAfterClear = 4,

    All = Queue | ClearQueueOnForeground | RescheduleAfterClear,
}
