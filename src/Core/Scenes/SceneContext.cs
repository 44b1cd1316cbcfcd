namespace Trelvane.Core.SceneManagement;

/// <summary>The names of the scenes for one state of the game.</summary>
public sealed record SceneContext(string Name)
{
    /// <summary>Loaded last.</summary>
    public required string MainScene { get; init; }

    public IReadOnlyList<string> DependentScenes { get; init; } = [];

    /// <summary>The scene to show while the others are loading, or null.</summary>
    public string? LoadingScene { get; init; }

    /// <summary>Whether to show the loading scene until a <see cref="SceneLoadCompleteEvent"/>.</summary>
    public bool WaitForLoadCompleteEvent { get; init; }
}
