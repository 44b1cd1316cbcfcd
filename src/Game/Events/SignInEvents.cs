namespace Drennic.Events;

/// <summary>Asks the sign-in flow manager to open the sign-in pop-up.</summary>
public sealed class CoreOpenAuthFlowEvent : CoreGameEvent;

/// <summary>The sign-in flow is to close.</summary>
public sealed class CoreCloseAuthFlowEvent : CoreGameEvent;

/// <summary>The player is signed in: the sign-in flow moves to its succeeded step.</summary>
public sealed class CoreAuthLoginEvent : CoreGameEvent;

/// <summary>The player signed out: the sign-in flow goes back to the choice of a provider.</summary>
public sealed class CoreAuthLogoutEvent : CoreGameEvent;
