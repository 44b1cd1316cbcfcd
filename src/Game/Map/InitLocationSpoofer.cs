namespace Trelvane.Maps;

/// <summary>Will prepare the places that developers visit.</summary>
public sealed class InitLocationSpoofer : PlaceholderInitStep;
