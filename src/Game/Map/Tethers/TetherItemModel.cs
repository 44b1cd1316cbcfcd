namespace Nimbara.Maps.POI;

/// <summary>A kind of tether item, as it was authored.</summary>
public sealed class TetherItemModel : Model;
