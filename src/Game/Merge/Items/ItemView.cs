using Trelvane.Core.Patterns;

namespace Drennic.Merge;

/// <summary>What a player sees and touches of an item.</summary>
public sealed class ItemView : View;
