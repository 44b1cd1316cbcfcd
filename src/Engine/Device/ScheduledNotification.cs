namespace Nimbara.Engine;

/// <param name="At">In local time, unless its kind is UTC.</param>
/// <param name="Number">Shown on the icon of the program; null for none.</param>
/// <param name="SmallIcon">The sprite of the program, in one colour; shown beside its name.</param>
/// <param name="LargeIcon">The sprite of the notification.</param>
/// <param name="Data">For the game, when the notification is tapped.</param>
public sealed record ScheduledNotification(int Id, string Channel, string Title, string Text, DateTime At, string Data, int? Number = null, string SmallIcon = "", string LargeIcon = "");
