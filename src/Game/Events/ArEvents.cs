namespace Nimbara.Events;

/// <summary>The AR view locked on a creature.</summary>
public sealed class ARTargetLockEvent(CreatureController targetedCreature) : AREvent
{
    public CreatureController targetedCreature { get; set; } = targetedCreature;
}

/// <summary>Shows or hides the AR instructions.</summary>
public sealed class ToggleArInstructions(bool toggle) : AREvent
{
    public bool Toggle { get; set; } = toggle;
}

/// <summary>An AR photo was saved.</summary>
public sealed class ARScreenCapturedEvent(string screenCapturePath, ScreenshotMetadata screenshotmetadata) : AREvent
{
    public string ScreenCapturePath { get; } = screenCapturePath;
    public ScreenshotMetadata Screenshotmetadata { get; } = screenshotmetadata;
}
