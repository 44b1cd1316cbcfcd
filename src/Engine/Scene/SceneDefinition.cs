namespace Nimbara.Engine;

/// <summary>The name of a scene, and how to build its objects each time it is loaded.</summary>
public sealed record SceneDefinition(string Name, Func<IEnumerable<SceneObject>> Build);
