using Trelvane.Initialization;

namespace Nimbara.Notifications;

/// <summary>Will create the game's notifications and ask whether they are welcome.</summary>
public sealed class InitNotificationService : PlaceholderInitStep;
