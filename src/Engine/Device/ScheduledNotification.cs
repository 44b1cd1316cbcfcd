namespace Nimbara.Engine;

/// <param name="At">In local time, unless its kind is UTC.</param>
/// <param name="Number">Shown on the icon of the program; null for none.</param>
/// <param name="Data">For the game, when the notification is tapped.</param>
public sealed record ScheduledNotification(int Id, string Channel, string Title, string Text, DateTime At, string Data, int? Number = null);
