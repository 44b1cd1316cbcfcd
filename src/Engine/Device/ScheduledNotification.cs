namespace Nimbara.Engine;

/// <param name="At">On the player's wall clock, unless it says that it counts in UTC.</param>
/// <param name="Number">Shown on the program's icon; null for none.</param>
/// <param name="Data">Comes back with the notification when it is tapped.</param>
public sealed record ScheduledNotification(int Id, string Channel, string Title, string Text, DateTime At, string Data, int? Number = null);
