namespace Drennic.Cloud;

/// <summary>Will give every player an account.</summary>
public sealed class InitAnonymousAccount : PlaceholderInitStep;
