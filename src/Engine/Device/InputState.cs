using System.Numerics;

namespace Nimbara.Engine;

internal enum PointerAct
{
    Moved,
    Pressed,
    Released,
    Scrolled,
}

/// <summary>One thing that a finger did; the mouse is finger 0. Points are pixels from the lower left.</summary>
internal readonly record struct PointerStep(int Finger, PointerAct Act, Vector2 Position, float Notches);

/// <summary>
/// What the player's hands did, in order, so that the quickest click or key counts. Hosts tell it at any time;
/// a frame reads what came before it, through <see cref="Pointer"/>, <see cref="Keys"/> and the 2D tree.
/// </summary>
internal sealed class InputState
{
    private readonly Dictionary<int, Vector2> fingers = [];
    private readonly HashSet<Key> held = [];
    private List<PointerStep> arrivingSteps = [];
    private List<Key> arrivingKeys = [];
    private string arrivingText = "";

    /// <summary>What the pointers did since the last frame.</summary>
    public List<PointerStep> Steps { get; private set; } = [];

    /// <summary>Keys that went down since the last frame; a held key repeats.</summary>
    public List<Key> PressedKeys { get; private set; } = [];

    /// <summary>The characters typed since the last frame.</summary>
    public string Typed { get; private set; } = "";

    public bool IsHeld(Key key) => held.Contains(key);

    public void Move(Vector2 position, int finger = 0)
    {
        if (fingers.TryGetValue(finger, out var last) && last == position)
            return;
        fingers[finger] = position;
        Add(finger, PointerAct.Moved);
    }

    public void Press(int finger = 0) => Add(finger, PointerAct.Pressed);

    public void Release(int finger = 0) => Add(finger, PointerAct.Released);

    public void Scroll(float notches) => Add(0, PointerAct.Scrolled, notches);

    /// <summary>The key went down, or repeats because it is held.</summary>
    public void PressKey(Key key)
    {
        held.Add(key);
        arrivingKeys.Add(key);
    }

    public void ReleaseKey(Key key) => held.Remove(key);

    public void Type(string text) => arrivingText += text;

    /// <summary>Hands over to the frame that begins what came before it.</summary>
    public void BeginFrame()
    {
        Steps.Clear();
        (Steps, arrivingSteps) = (arrivingSteps, Steps);
        PressedKeys.Clear();
        (PressedKeys, arrivingKeys) = (arrivingKeys, PressedKeys);
        (Typed, arrivingText) = (arrivingText, "");
    }

    private void Add(int finger, PointerAct act, float notches = 0) =>
        arrivingSteps.Add(new PointerStep(finger, act, fingers.GetValueOrDefault(finger), notches));
}
