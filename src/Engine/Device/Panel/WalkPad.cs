using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Moves the phone in the direction in which it is pressed, faster towards its edge; north is up.</summary>
internal sealed class WalkPad(LocationService location, Element knob) : Component, IPress, IDrag, IRelease
{
    /// <summary>The speed at the edge, in metres per second.</summary>
    public float TopSpeed { get; set; } = 1.5f;

    /// <summary>Whether the phone keeps moving after the pad is released, even when the panel is closed.</summary>
    public bool KeepsGoing
    {
        get;
        set
        {
            field = value;
            if (!value)
                Halt();
        }
    } = location.Speed != 0;

    public void OnPress(PointerEvent pointer)
    {
        pointer.DragsAtOnce = true;
        Steer(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Steer(pointer);

    public void OnRelease(PointerEvent pointer) => LetGo();

    protected override void OnDisabled() => LetGo();

    private void Steer(PointerEvent pointer)
    {
        var way = Canvas.ToLocal(Element, pointer.Position) / (Element.Size / 2);
        if (way.Length() > 1)
            way = Vector2.Normalize(way);
        knob.Offset = way * (Element.Size - knob.Size) / 2;
        if (way != Vector2.Zero)
            location.Heading = float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
        location.Walk(way.Length() * TopSpeed);
    }

    private void LetGo()
    {
        if (!KeepsGoing)
            Halt();
    }

    private void Halt()
    {
        knob.Offset = Vector2.Zero;
        location.Walk(0);
    }
}
