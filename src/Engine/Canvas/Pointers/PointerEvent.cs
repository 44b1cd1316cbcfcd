using System.Numerics;

namespace Nimbara.Engine;

/// <summary>One finger or the mouse. Points are pixels of the screen from the lower left.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal init; }
    public Vector2 Position { get; internal set; }
    /// <summary>How far it has moved since the last event.</summary>
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>What the pointer is over now.</summary>
    public SceneObject? Over { get; internal set; }
    /// <summary>What was pressed.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
    /// <summary>The press was interrupted rather than released by the player, and must not have any effect.</summary>
    public bool IsCancelled { get; internal set; }
    /// <summary>Set it when pressed, to begin dragging with the smallest movement.</summary>
    public bool DragsAtOnce { get; set; }
}
