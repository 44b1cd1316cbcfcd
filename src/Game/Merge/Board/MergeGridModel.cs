using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>The board as it was authored.</summary>
public sealed class MergeGridModel : Model;
