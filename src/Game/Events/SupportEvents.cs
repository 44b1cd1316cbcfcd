namespace Nimbara.Events;

/// <summary>Asks the support manager to open the frequently asked questions.</summary>
public sealed class OpenHelpDeskFAQEvent : SupportEvent;

/// <summary>Asks the support manager to open a support conversation.</summary>
public sealed class OpenHelpDeskChatEvent : SupportEvent;
