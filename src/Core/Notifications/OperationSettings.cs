namespace Trelvane.Core.Notification;

[Flags]
public enum OperationSettings
{
    NoQueue = 0,

    /// <summary>Holds timed notifications back until the player leaves.</summary>
    Queue = 1,

    /// <summary>Takes all of them back from the operating system when the player returns.</summary>
    ClearQueueOnForeground = 2,

    /// <summary>Queues those again that are marked for it.</summary>
    RescheduleAfterClear = 4,

    All = Queue | ClearQueueOnForeground | RescheduleAfterClear,
}
