using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// The second click of a double click is meant for what took the first one. Whatever came up in its place meanwhile,
/// such as the next question, must not take it for an answer.
/// </summary>
internal sealed class DoubleClick
{
    /// <summary>Clicks that follow each other sooner belong together.</summary>
    public const double Time = 0.35;

    private SceneObject? clicked;
    private Vector2 place;
    private double time = double.NegativeInfinity;

    public void Begin(SceneObject target, Vector2 at) => (clicked, place, time) = (target, at, Clock.RealTime);

    public bool IsMeantForAnother(SceneObject target, Vector2 at) =>
        target != clicked && Clock.RealTime - time < Time && Vector2.Distance(at, place) <= PointerTrack.Steadiness * Canvas.Scale;
}
