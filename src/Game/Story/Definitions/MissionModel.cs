using Trelvane.Core.Patterns;

namespace Nimbara.Story;

/// <summary>A mission as it was authored.</summary>
public sealed class MissionModel : Model;
