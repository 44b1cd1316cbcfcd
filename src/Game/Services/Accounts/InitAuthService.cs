namespace Drennic.Cloud;

/// <summary>Will create the account service.</summary>
public sealed class InitAuthService : PlaceholderInitStep;
