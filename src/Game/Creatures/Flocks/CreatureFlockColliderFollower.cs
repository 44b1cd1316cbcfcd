namespace Nimbara.Creatures;

/// <summary>Keeps a ball round all members of a swarm, so that it is tapped as one creature.</summary>
public sealed class CreatureFlockColliderFollower(CreatureFlockManager flock, SphereCollider ball) : Component
{
    protected override void OnStarted() => Follow();

    protected override void OnUpdate() => Follow();

    private void Follow()
    {
        if (flock.AllCreatures is not [var first, ..] members)
            return;
        var box = new Bounds(first.LocalPosition, first.LocalPosition);
        foreach (var member in members)
        {
            if (member.Exists())
                box = box.With(new Bounds(member.LocalPosition, member.LocalPosition));
        }

        (ball.Center, ball.Radius) = (box.Center, box.Size.Length() / 2);
    }
}
