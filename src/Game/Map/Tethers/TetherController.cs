namespace Nimbara.Maps.POI;

/// <summary>A timed activity at a point of interest.</summary>
public sealed partial class TetherController;
