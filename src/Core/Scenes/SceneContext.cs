namespace Trelvane.Core.SceneManagement;

/// <summary>The scenes that make up one state of the game, by name.</summary>
public sealed record SceneContext(string Name)
{
    /// <summary>Loaded last.</summary>
    public required string MainScene { get; init; }

    public IReadOnlyList<string> DependentScenes { get; init; } = [];

    /// <summary>Shown while the others load, or null.</summary>
    public string? LoadingScene { get; init; }

    /// <summary>Keeps the loading scene until a <see cref="SceneLoadCompleteEvent"/>.</summary>
    public bool WaitForLoadCompleteEvent { get; init; }
}
