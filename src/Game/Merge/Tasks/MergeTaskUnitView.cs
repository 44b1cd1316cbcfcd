using Trelvane.Core.Patterns;

namespace Nimbara.Tasks;

/// <summary>The card of a merge task.</summary>
public sealed class MergeTaskUnitView : View;
