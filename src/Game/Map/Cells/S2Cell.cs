namespace Trelvane.Maps;

/// <summary>
/// A cell of the S2 geometry: the Earth is projected on a cube, each of whose faces is quartered up to thirty times. The id
/// says the face in its highest three bits, then for each quartering where along a Hilbert curve the cell lies, then a 1.
/// </summary>
public readonly record struct S2Cell(ulong Id)
{
    private const int LeafLevel = 30;

    /// <summary>Leaf cells along the side of a face.</summary>
    private const int Side = 1 << LeafLevel;

    /// <summary>The curve runs through the quarters in four ways; for each, the place along it of the quarter (i, j).</summary>
    private static readonly int[][] placeOfQuarter = [[0, 1, 3, 2], [0, 3, 1, 2], [2, 3, 1, 0], [2, 1, 3, 0]];

    /// <summary>The other way round.</summary>
    private static readonly int[][] quarterOfPlace = [[0, 1, 3, 2], [0, 2, 3, 1], [3, 2, 0, 1], [3, 1, 0, 2]];

    /// <summary>How the curve turns within the quarter at a place.</summary>
    private static readonly int[] turnAtPlace = [1, 0, 0, 3];

    public int Level => LeafLevel - System.Numerics.BitOperations.TrailingZeroCount(Id) / 2;

    public GeoCoordinate Centre
    {
        get
        {
            var (face, i, j, size) = Unfold();
            return PlaceAt(face, ToPlane((i + size / 2.0) / Side), ToPlane((j + size / 2.0) / Side));
        }
    }

    /// <summary>The leaf cell that holds a place.</summary>
    public static S2Cell At(GeoCoordinate place)
    {
        var (sinLatitude, cosLatitude) = Math.SinCos(place.Latitude * Math.PI / 180);
        var (sinLongitude, cosLongitude) = Math.SinCos(place.Longitude * Math.PI / 180);
        var (face, u, v) = ToFace(cosLatitude * cosLongitude, cosLatitude * sinLongitude, sinLatitude);
        return Fold(face, ToLeaf(FromPlane(u)), ToLeaf(FromPlane(v)));
    }

    /// <summary>The cell of a lower level that holds this one.</summary>
    public S2Cell Parent(int level)
    {
        var mark = 1UL << 2 * (LeafLevel - level);
        return new S2Cell((Id & (0 - mark)) | mark);
    }

    /// <param name="number">From 0 to 3, counter-clockwise seen from above.</param>
    public GeoCoordinate Corner(int number)
    {
        var (face, i, j, size) = Unfold();
        var (right, upper) = (number is 1 or 2 ? i + size : i, number >= 2 ? j + size : j);
        return PlaceAt(face, ToPlane(right / (double)Side), ToPlane(upper / (double)Side));
    }

    /// <summary>All cells of a level, not below its own, that share an edge or a corner with it. At a corner of the cube one comes twice.</summary>
    public IEnumerable<S2Cell> Neighbours(int level)
    {
        var (face, i, j, size) = Unfold();
        var step = 1 << LeafLevel - level;
        for (var along = -step; along <= size; along += step)
        {
            if (along >= 0 && along < size)
            {
                yield return Beside(face, i + along, j - step).Parent(level);
                yield return Beside(face, i + along, j + size).Parent(level);
            }

            yield return Beside(face, i - step, j + along).Parent(level);
            yield return Beside(face, i + size, j + along).Parent(level);
        }
    }

    /// <summary>The leaf cell at a place of a face, or just beyond its edge, where another face begins.</summary>
    private static S2Cell Beside(int face, int i, int j)
    {
        if (i is >= 0 and < Side && j is >= 0 and < Side)
            return Fold(face, i, j);
        var (x, y, z) = ToSpace(face, Beyond(i), Beyond(j));
        var (other, u, v) = ToFace(x, y, z);
        // Just beyond the edge, the plane is close enough to the sphere.
        return Fold(other, ToLeaf((u + 1) / 2), ToLeaf((v + 1) / 2));

        static double Beyond(int leaf)
        {
            var edge = Math.BitIncrement(1.0);
            return Math.Clamp((2.0 * (Math.Clamp(leaf, -1, Side) - Side / 2) + 1) / Side, -edge, edge);
        }
    }

    private static S2Cell Fold(int face, int i, int j)
    {
        var (id, turn) = ((ulong)face, face & 1);
        for (var bit = LeafLevel - 1; bit >= 0; bit--)
        {
            var place = placeOfQuarter[turn][(i >> bit & 1) << 1 | (j >> bit & 1)];
            id = id << 2 | (uint)place;
            turn ^= turnAtPlace[place];
        }

        return new S2Cell(id << 1 | 1);
    }

    /// <summary>The face it lies on, with its corner and side in leaf cells.</summary>
    private (int Face, int I, int J, int Size) Unfold()
    {
        var (face, level) = ((int)(Id >> 61), Level);
        var (i, j, turn) = (0, 0, face & 1);
        for (var step = 1; step <= level; step++)
        {
            var place = (int)(Id >> 61 - 2 * step) & 3;
            var quarter = quarterOfPlace[turn][place];
            (i, j) = (i << 1 | quarter >> 1, j << 1 | quarter & 1);
            turn ^= turnAtPlace[place];
        }

        var rest = LeafLevel - level;
        return (face, i << rest, j << rest, 1 << rest);
    }

    private static int ToLeaf(double share) => (int)Math.Clamp(Math.Floor(share * Side), 0, Side - 1);

    /// <summary>From a share of the face's side to the plane of the face, so that cells are of about equal size.</summary>
    private static double ToPlane(double share) =>
        share >= 0.5 ? (4 * share * share - 1) / 3 : (1 - 4 * (1 - share) * (1 - share)) / 3;

    private static double FromPlane(double u) => u >= 0 ? 0.5 * Math.Sqrt(1 + 3 * u) : 1 - 0.5 * Math.Sqrt(1 - 3 * u);

    private static (int Face, double U, double V) ToFace(double x, double y, double z)
    {
        var (width, depth, height) = (Math.Abs(x), Math.Abs(y), Math.Abs(z));
        var axis = width > depth ? width > height ? 0 : 2 : depth > height ? 1 : 2;
        return axis switch
        {
            0 => x < 0 ? (3, z / x, y / x) : (0, y / x, z / x),
            1 => y < 0 ? (4, z / y, -x / y) : (1, -x / y, z / y),
            _ => z < 0 ? (5, -y / z, -x / z) : (2, -x / z, -y / z),
        };
    }

    private static (double X, double Y, double Z) ToSpace(int face, double u, double v) => face switch
    {
        0 => (1, u, v),
        1 => (-u, 1, v),
        2 => (-u, -v, 1),
        3 => (-1, -v, -u),
        4 => (v, -1, -u),
        _ => (v, u, -1),
    };

    private static GeoCoordinate PlaceAt(int face, double u, double v)
    {
        var (x, y, z) = ToSpace(face, u, v);
        return new GeoCoordinate(Math.Atan2(z, Math.Sqrt(x * x + y * y)) * 180 / Math.PI, Math.Atan2(y, x) * 180 / Math.PI);
    }
}
