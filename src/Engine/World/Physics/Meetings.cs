using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Finds the colliders that touch, and tells their objects which contacts began or ended since the last time.</summary>
internal sealed class Meetings
{
    /// <summary>The nearest points of two shapes are found by looking from one to the other in turn, this many times.</summary>
    private const int MostLooks = 24;

    private static readonly Comparison<Collider> fromLeft = static (a, b) => (a.Middle.X - a.Reach).CompareTo(b.Middle.X - b.Reach);

    private readonly List<Collider> sorted = [];
    private readonly List<(Collider, Collider)> entered = [];
    private readonly List<(Collider, Collider)> left = [];
    private HashSet<(Collider, Collider)> touching = [];
    private HashSet<(Collider, Collider)> before = [];

    /// <summary>The active colliders in the order of activation.</summary>
    public List<Collider> Colliders { get; } = [];

    public void Tell()
    {
        (touching, before) = (before, touching);
        touching.Clear();
        FindTouching();

        foreach (var pair in before)
        {
            if (!touching.Contains(pair) && !touching.Contains((pair.Item2, pair.Item1)))
                left.Add(pair);
        }

        foreach (var pair in touching)
        {
            if (!before.Contains(pair) && !before.Contains((pair.Item2, pair.Item1)))
                entered.Add(pair);
        }

        foreach (var (first, second) in left)
        {
            first.Owner.Tell(second, static (ITriggerLeave listener, Collider other) => listener.OnTriggerLeave(other));
            second.Owner.Tell(first, static (ITriggerLeave listener, Collider other) => listener.OnTriggerLeave(other));
        }

        foreach (var (first, second) in entered)
        {
            first.Owner.Tell(second, static (ITriggerEnter listener, Collider other) => listener.OnTriggerEnter(other));
            second.Owner.Tell(first, static (ITriggerEnter listener, Collider other) => listener.OnTriggerEnter(other));
        }

        left.Clear();
        entered.Clear();
    }

    /// <summary>Sweeps from left to right: a collider cannot touch another that begins after its end.</summary>
    private void FindTouching()
    {
        sorted.Clear();
        foreach (var collider in Colliders)
        {
            if (!collider.IsRunning)
                continue;
            collider.Place();
            sorted.Add(collider);
        }

        sorted.Sort(fromLeft);
        for (var i = 0; i < sorted.Count; i++)
        {
            var first = sorted[i];
            var end = first.Middle.X + first.Reach;
            for (var j = i + 1; j < sorted.Count && sorted[j].Middle.X - sorted[j].Reach <= end; j++)
            {
                var second = sorted[j];
                if ((first.IsTrigger || second.IsTrigger) && !(first.Rests && second.Rests) && first.Owner != second.Owner && Touch(first, second))
                    touching.Add((first, second));
            }
        }
    }

    private static bool Touch(Collider first, Collider second)
    {
        var reach = first.Reach + second.Reach;
        if (Vector3.DistanceSquared(first.Middle, second.Middle) > reach * reach)
            return false;
        var near = first.Thickness + second.Thickness + reach * 1e-4f;
        var point = first.Middle;
        for (var look = 0; look < MostLooks; look++)
        {
            var other = second.Nearest(point);
            var next = first.Nearest(other);
            if (Vector3.DistanceSquared(next, other) <= near * near)
                return true;
            if (Vector3.DistanceSquared(next, point) < 1e-10f * reach * reach)
                return false;
            point = next;
        }

        return false;
    }
}
