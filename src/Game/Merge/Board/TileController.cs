using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>A tile of the board: its status and its one item.</summary>
public class TileController : Controller<TileModel, TileView>;
