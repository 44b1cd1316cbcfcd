namespace Nimbara.Engine;

/// <summary>Which way up the phone shows its picture.</summary>
public enum ScreenOrientation
{
    /// <summary>Not known yet.</summary>
    AutoRotation,
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
}
