using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The second click of a double click is meant for the target of the first one. If something else has appeared there in
/// the meantime, such as the next question, the click must not answer it.
/// </summary>
internal sealed class DoubleClick
{
    /// <summary>The longest time between the two clicks, in seconds.</summary>
    public const double Time = 0.35;

    /// <summary>A longer frame counts as this much, in seconds, because the player saw nothing new during it.</summary>
    private const float LongestFrame = 0.1f;

    private SceneObject? clicked;
    private Vector2 place;
    private double age = double.PositiveInfinity;

    public void Begin(SceneObject target, Vector2 at) => (clicked, place, age) = (target, at, 0);

    /// <summary>Called once a frame.</summary>
    public void Advance() => age += Math.Min(Clock.RealDelta, LongestFrame);

    public bool IsMeantForAnother(SceneObject target, Vector2 at) =>
        target != clicked && age < Time && Vector2.Distance(at, place) <= PointerTrack.Steadiness * Canvas.Scale;
}
