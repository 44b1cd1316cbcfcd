using Trelvane.Core.Patterns;

namespace Nimbara.Story;

/// <summary>The chapters of the story, in order.</summary>
public sealed class StoryModel : Model;
