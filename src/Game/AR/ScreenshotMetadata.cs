namespace Nimbara.ScreenRecording;

/// <summary>What is kept beside a photo.</summary>
public sealed class ScreenshotMetadata;
