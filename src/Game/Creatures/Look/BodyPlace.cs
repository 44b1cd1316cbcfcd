namespace Nimbara.Creatures;

/// <summary>Keeps its object at a marked place of the moving body, as long as something is attached there.</summary>
[ExecutionOrder(60)] // After the animator.
public sealed class BodyPlace(Pose pose, FigurePlace place) : Component
{
    protected override void OnCreated() => Follow();

    protected override void OnLateUpdate()
    {
        if (Owner.Children.Count > 0)
            Follow();
    }

    private void Follow()
    {
        if (Matrix4x4.Decompose(pose.Find(place), out _, out var rotation, out var position))
            (Owner.LocalPosition, Owner.LocalRotation) = (position, rotation);
    }
}
