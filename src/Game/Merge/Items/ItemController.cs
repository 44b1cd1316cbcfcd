using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>The item of one tile, or none.</summary>
public sealed class ItemController : Controller<ItemModel, ItemView>;
