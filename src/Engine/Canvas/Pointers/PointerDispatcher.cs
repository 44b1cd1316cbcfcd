namespace Nimbara.Engine;

/// <summary>Sends the events of the mouse and all fingers to the 2D tree.</summary>
internal sealed class PointerDispatcher
{
    /// <summary>A resting pointer is checked less often, because it hardly matters when something moves away from under it.</summary>
    private const int FramesBetweenLooks = 6;

    private readonly Dictionary<int, PointerTrack> tracks = [];

    public PointerDispatcher() => DoubleClick = new DoubleClick(Haste);

    public KeyboardFocus Keyboard { get; } = new();

    public Haste Haste { get; } = new();

    public DoubleClick DoubleClick { get; }

    /// <summary>Whether the mouse or a finger is over an object, or something below it.</summary>
    public bool AreOver(SceneObject target)
    {
        foreach (var track in tracks.Values)
        {
            if (track.IsOver(target))
                return true;
        }

        return false;
    }

    public void Dispatch(InputState input)
    {
        Haste.Advance();
        // First, so that a button that is clicked in the same frame sees the last letters.
        Keyboard.Dispatch(input);
        if (input.Steps.Count == 0 && Clock.Frame % FramesBetweenLooks == 0)
        {
            foreach (var track in tracks.Values)
                track.Rest();
        }

        foreach (var step in input.Steps)
        {
            if (!tracks.TryGetValue(step.Finger, out var track))
                tracks.Add(step.Finger, track = new PointerTrack(step.Finger, step.Position, this));
            track.Follow(step);
            if (step is { Finger: not 0, Act: PointerAct.Released or PointerAct.Cancelled })
            {
                track.Leave();
                tracks.Remove(step.Finger);
            }
        }
    }
}
