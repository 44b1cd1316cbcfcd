using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>How the tiles of a board look.</summary>
public sealed class TileModel : Model;
