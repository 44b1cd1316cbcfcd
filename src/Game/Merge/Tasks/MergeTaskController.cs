using Trelvane.Core.Patterns;

namespace Nimbara.Tasks;

/// <summary>An order for items, and how far the board can fill it.</summary>
public sealed class MergeTaskController : Controller<Model, MergeTaskUnitView>;
