namespace Nimbara;

/// <summary>Forwards what a pointer does: enter, press, release, leave.</summary>
public sealed class PointerEventForwarder : Component, IPointerEnter, IPointerLeave, IPress, IRelease
{
    public ActionList OnPointer_Enter { get; init; } = [];

    public ActionList OnPointer_Exit { get; init; } = [];

    public ActionList OnPointer_Down { get; init; } = [];

    public ActionList OnPointer_Up { get; init; } = [];

    void IPointerEnter.OnPointerEnter(PointerEvent pointer) => OnPointer_Enter.Invoke();

    void IPointerLeave.OnPointerLeave(PointerEvent pointer) => OnPointer_Exit.Invoke();

    void IPress.OnPress(PointerEvent pointer) => OnPointer_Down.Invoke();

    void IRelease.OnRelease(PointerEvent pointer) => OnPointer_Up.Invoke();
}
