namespace Nimbara.Creatures;

/// <summary>A way through the air, authored in <c>content/creatures/paths.json</c>.</summary>
public sealed class FlightPathModel
{
    public string PathID { get; init; } = "";

    /// <summary>Its end leads on to its beginning.</summary>
    public bool IsClosed { get; init; }

    /// <summary>It runs through all of them.</summary>
    public List<Vector3> Points { get; init; } = [];
}
