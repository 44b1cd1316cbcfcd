using Trelvane.Initialization;

namespace Drennic.Cloud;

/// <summary>Will make the cloud's functions callable.</summary>
public sealed class InitFunctionService : PlaceholderInitStep;
