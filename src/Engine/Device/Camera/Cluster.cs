using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Things that stand close together, so that most rays can skip them all at once.</summary>
internal sealed class Cluster(Vector3 center, List<Thing> things) : Thing(center, things.Max(thing => Vector3.Distance(thing.Center, center) + thing.Radius))
{
    protected override void MeetInside(Vector3 from, Vector3 along, ref Meeting meeting)
    {
        foreach (var thing in things)
            thing.Meet(from, along, ref meeting);
    }
}
