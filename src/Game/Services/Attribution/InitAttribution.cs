namespace Nimbara.Attribution;

/// <summary>Will start the attribution service.</summary>
public sealed class InitAttribution : PlaceholderInitStep;
