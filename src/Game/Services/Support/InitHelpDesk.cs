namespace Nimbara.HelpDesk;

/// <summary>Will start the customer support.</summary>
public sealed class InitHelpDesk : PlaceholderInitStep;
