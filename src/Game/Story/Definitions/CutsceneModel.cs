using Trelvane.Core.Patterns;

namespace Nimbara.Story;

/// <summary>Chat messages that are played in order.</summary>
public sealed class CutsceneModel : Model;
