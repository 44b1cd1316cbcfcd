namespace Nimbara.Creatures;

/// <summary>A way through the air, authored in <c>content/creatures/paths.json</c>.</summary>
public sealed class FlightPathModel
{
    public string PathID { get; init; } = "";

    /// <summary>Its end is joined to its start.</summary>
    public bool IsClosed { get; init; }

    /// <summary>The path runs through all of them.</summary>
    public List<Vector3> Points { get; init; } = [];
}
