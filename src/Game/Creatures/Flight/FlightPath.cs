namespace Nimbara.Creatures;

/// <summary>
/// A smooth path through points. Places on it are found by their distance from its start. It moves, turns and scales with
/// its object.
/// </summary>
public sealed class FlightPath : Component
{
    /// <summary>The number of straight pieces between two points.</summary>
    private const int Steps = 24;

    private readonly bool isClosed;
    private readonly List<Vector3> places = [];
    private readonly List<float> lengths = [];

    public FlightPath(FlightPathModel model)
    {
        (isClosed, Points) = (model.IsClosed, [.. model.Points]);
        Rebuild();
    }

    /// <summary>The path has changed.</summary>
    public event Action? PathUpdated;

    /// <summary>The points that it runs through, relative to its object. Call <see cref="Rebuild"/> after a change.</summary>
    public List<Vector3> Points { get; }

    /// <summary>Its length in the world.</summary>
    public float Length => lengths[^1] * Size;

    private float Size => Owner.Scale.X;

    public void Rebuild()
    {
        places.Clear();
        lengths.Clear();
        var pieces = isClosed ? Points.Count : Points.Count - 1;
        for (var i = 0; i < pieces * Steps; i++)
            Add(Between(i / Steps, i % Steps / (float)Steps));
        Add(isClosed ? Points[0] : Points[^1]);
        PathUpdated?.Invoke();

        void Add(Vector3 place)
        {
            lengths.Add(places.Count == 0 ? 0 : lengths[^1] + Vector3.Distance(places[^1], place));
            places.Add(place);
        }
    }

    /// <summary>The point in the world at a distance from the start.</summary>
    public Vector3 GetPointAtDistance(double distance, EndOfPathInstruction instruction)
    {
        var (piece, share) = Find(distance, instruction);
        return Vector3.Transform(Vector3.Lerp(places[piece], places[piece + 1], share), Owner.WorldMatrix);
    }

    /// <summary>The direction of flight at a distance from the start, without any roll.</summary>
    /// <param name="isReversed">Whether it is flown towards the start.</param>
    public Quaternion GetRotationAtDistance(double distance, EndOfPathInstruction instruction, bool isReversed = false)
    {
        var (piece, share) = Find(distance, instruction);
        var ahead = Vector3.Lerp(Direction(piece), Direction(piece + (share < 0.5f ? -1 : 1)), Math.Abs(share - 0.5f));
        var way = Vector3.Normalize(Vector3.TransformNormal(isReversed ? -ahead : ahead, Owner.WorldMatrix));
        return Angles.ToRotation(new Vector3(-MathF.Asin(Math.Clamp(way.Y, -1, 1)), MathF.Atan2(way.X, way.Z), 0) * (180 / MathF.PI));
    }

    /// <summary>The distance from the start at which the path comes nearest to a point of the world.</summary>
    public float GetClosestDistanceAlongPath(Vector3 point)
    {
        Matrix4x4.Invert(Owner.WorldMatrix, out var toPath);
        var wanted = Vector3.Transform(point, toPath);
        var (nearest, distance) = (float.PositiveInfinity, 0f);
        for (var i = 0; i + 1 < places.Count; i++)
        {
            var way = places[i + 1] - places[i];
            var share = way == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(wanted - places[i], way) / way.LengthSquared(), 0, 1);
            var away = Vector3.DistanceSquared(wanted, places[i] + way * share);
            if (away < nearest)
                (nearest, distance) = (away, float.Lerp(lengths[i], lengths[i + 1], share));
        }

        return distance * Size;
    }

    /// <summary>In double precision, because a day's flight is thousands of rounds long.</summary>
    private (int Piece, float Share) Find(double distance, EndOfPathInstruction instruction)
    {
        double length = lengths[^1];
        var at = distance / Size;
        at = instruction switch
        {
            EndOfPathInstruction.Loop => Wrap(at, length),
            EndOfPathInstruction.Reverse => length - Math.Abs(Wrap(at, 2 * length) - length),
            _ => Math.Clamp(at, 0, length),
        };
        var next = lengths.BinarySearch((float)at);
        var piece = Math.Clamp(next < 0 ? ~next - 1 : next, 0, lengths.Count - 2);
        var whole = lengths[piece + 1] - lengths[piece];
        return (piece, whole > 0 ? Math.Clamp((float)((at - lengths[piece]) / whole), 0, 1) : 0);

        static double Wrap(double value, double round) => round > 0 ? value - Math.Floor(value / round) * round : 0;
    }

    private Vector3 Direction(int piece)
    {
        var last = places.Count - 1;
        piece = isClosed ? (piece + last) % last : Math.Clamp(piece, 0, last - 1);
        return Vector3.Normalize(places[piece + 1] - places[piece]);
    }

    /// <summary>A Catmull-Rom spline, which runs through all points.</summary>
    private Vector3 Between(int piece, float share)
    {
        var (a, b, c, d) = (PointAt(piece - 1), PointAt(piece), PointAt(piece + 1), PointAt(piece + 2));
        var (square, cube) = (share * share, share * share * share);
        return 0.5f * (2 * b + (c - a) * share + (2 * a - 5 * b + 4 * c - d) * square + (3 * b - a - 3 * c + d) * cube);
    }

    private Vector3 PointAt(int index) =>
        Points[isClosed ? (index + Points.Count) % Points.Count : Math.Clamp(index, 0, Points.Count - 1)];
}
