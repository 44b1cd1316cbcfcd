using System.Numerics;

namespace Nimbara.Engine;

internal enum PointerAct
{
    Moved,
    Pressed,
    Released,
    /// <summary>Taken away without a release, as when the window lost the focus: it clicks nothing.</summary>
    Cancelled,
    Scrolled,
}

/// <summary>One thing that a finger did; the mouse is finger 0. Points are pixels from the lower left.</summary>
internal readonly record struct PointerStep(int Finger, PointerAct Act, Vector2 Position, float Notches);
