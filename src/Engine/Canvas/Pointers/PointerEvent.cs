using System.Numerics;

namespace Nimbara.Engine;

/// <summary>One finger or the mouse. Points are pixels of the screen from the lower left.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal init; }
    public Vector2 Position { get; internal set; }
    /// <summary>How far it moved since it was last told.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>What the pointer is over now.</summary>
    public SceneObject? Over { get; internal set; }
    /// <summary>What was pressed.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
    /// <summary>The press ended without the player letting go: something came between, and nothing was meant by it.</summary>
    public bool IsCancelled { get; internal set; }
    /// <summary>Set in a press: every movement drags, where else small ones do not count.</summary>
    public bool DragsAtOnce { get; set; }
}
