namespace Nimbara.Engine;

/// <summary>A scene by name, and how its objects are built each time that it is loaded.</summary>
public sealed record SceneDefinition(string Name, Func<IEnumerable<SceneObject>> Build);
