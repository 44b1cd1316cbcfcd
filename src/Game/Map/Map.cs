namespace Trelvane.Maps;

/// <summary>The map on which the player walks.</summary>
public sealed class Map;
