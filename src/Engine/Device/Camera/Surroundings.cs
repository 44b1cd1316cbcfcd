namespace Nimbara.Engine;

/// <summary>What the camera looks at.</summary>
public enum Surroundings
{
    Street,
    Room,
    Finger,
}
