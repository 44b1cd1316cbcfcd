using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The second click of a double click is meant for the target of the first one. If something else has appeared there in
/// the meantime, such as the next question, the click must not answer it.
/// </summary>
internal sealed class DoubleClick(Haste haste)
{
    /// <summary>The longest time between the two clicks, in seconds.</summary>
    public const double Time = 0.35;

    private SceneObject? clicked;
    private Vector2 place;
    private double clickedAt = double.NegativeInfinity;

    public void Begin(SceneObject target, Vector2 at) => (clicked, place, clickedAt) = (target, at, haste.Time);

    public bool IsMeantForAnother(SceneObject target, Vector2 at) => target != clicked && haste.Time - clickedAt < Time
        && Vector2.Distance(at, place) <= PointerTrack.Steadiness * Canvas.Scale;
}
