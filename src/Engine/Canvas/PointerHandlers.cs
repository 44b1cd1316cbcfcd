using System.Numerics;

namespace Nimbara.Engine;

/// <summary>One finger or the mouse. Points are pixels of the screen from the lower left.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal set; }
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }
    /// <summary>What the pointer is over now.</summary>
    public SceneObject? Over { get; internal set; }
    /// <summary>What was pressed.</summary>
    public SceneObject? Pressed { get; internal set; }
    /// <summary>What is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
}

// A component hears of the pointer by implementing these. Each goes to the hit object, or the nearest
// parent that has a component for it; enter and leave go to all parents.

public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

public interface IPointerLeave { void OnPointerLeave(PointerEvent pointer); }

public interface IPress { void OnPress(PointerEvent pointer); }

/// <summary>To whoever got the press, wherever the pointer is by now.</summary>
public interface IRelease { void OnRelease(PointerEvent pointer); }

/// <summary>Pressed and released on the same object; told after the release.</summary>
public interface IClick { void OnClick(PointerEvent pointer); }

public interface IDragBegin { void OnDragBegin(PointerEvent pointer); }

public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IDragEnd { void OnDragEnd(PointerEvent pointer); }

/// <summary>Something dragged was let go over this.</summary>
public interface IDrop { void OnDrop(PointerEvent pointer); }

/// <summary>The wheel, in notches.</summary>
public interface IScroll { void OnScroll(PointerEvent pointer, float notches); }
