namespace Drennic.Merge;

/// <summary>Two tiles whose items can merge. Where one is locked, it is the second: the first moves onto it.</summary>
public sealed record MatchingTiles(TileController TileController1, TileController TileController2);
