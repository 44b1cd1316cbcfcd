namespace Nimbara.Story;

/// <summary>Will play cut-scenes in the messenger.</summary>
public sealed class CutsceneView : View;
