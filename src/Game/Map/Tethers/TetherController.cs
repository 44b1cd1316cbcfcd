namespace Nimbara.Maps.POI;

/// <summary>A timed activity at a point of interest.</summary>
public sealed class TetherController
{
    /// <summary>The last three are saved for the tutorial's tether alone.</summary>
    public enum TetherProgressionState
    {
        READY = 0,
        IN_PROGRESS = 1,
        COMPLETED = 2,
        TUTORIAL_READY = 3,
        TUTORIAL_IN_PROGRESS = 4,
        TUTORIAL_COMPLETED = 5,
    }
}
