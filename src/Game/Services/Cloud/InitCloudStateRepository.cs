namespace Drennic.Cloud;

/// <summary>Will keep the progress of signed-in players in the cloud.</summary>
public sealed class InitCloudStateRepository : PlaceholderInitStep;
