namespace Drennic.Merge;

/// <summary>The tiles of a board of hexagons.</summary>
public sealed class MergeGrid;
