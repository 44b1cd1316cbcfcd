namespace Nimbara.Engine;

// A component hears of the pointer by implementing these. Each goes to the hit object, or the nearest
// parent that has a component for it; enter and leave go to all parents.

public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }

public interface IPointerLeave { void OnPointerLeave(PointerEvent pointer); }

public interface IPress { void OnPress(PointerEvent pointer); }

/// <summary>
/// The end of a press, wherever the pointer is by now. Comes early if the press turns into a drag of something else.
/// </summary>
public interface IRelease { void OnRelease(PointerEvent pointer); }

/// <summary>Pressed and released on the same object; told after the release.</summary>
public interface IClick { void OnClick(PointerEvent pointer); }

/// <summary>Pressed here or below, so a drag may follow. Stops a list that is still gliding, for example.</summary>
public interface IDragReady { void OnDragReady(PointerEvent pointer); }

public interface IDragBegin { void OnDragBegin(PointerEvent pointer); }

public interface IDrag { void OnDrag(PointerEvent pointer); }

public interface IDragEnd { void OnDragEnd(PointerEvent pointer); }

/// <summary>Something was dropped here.</summary>
public interface IDrop { void OnDrop(PointerEvent pointer); }

/// <summary>The wheel, in notches, positive when turned away from the player.</summary>
public interface IScroll { void OnScroll(PointerEvent pointer, float notches); }
