using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>What a player sees of a tile.</summary>
public sealed class TileView : View;
