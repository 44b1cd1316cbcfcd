namespace Trelvane.Core.SceneManagement;

/// <summary>Loads a context when a button or another part of the scene asks for it.</summary>
public sealed class SceneLoadTrigger : Component
{
    public SceneContext? SceneContext { get; init; }

    /// <summary>Collects what the context is loaded with.</summary>
    public SceneDataSource? DataSource { get; init; }

    public bool GatherFromDataSource { get; init; } = true;

    public void TriggerSceneLoad()
    {
        if (SceneContext is not null)
            TriggerSceneLoad(SceneContext, null);
    }

    /// <param name="context">What to load.</param>
    /// <param name="sceneContextData">Counts only without a source.</param>
    public void TriggerSceneLoad(SceneContext context, SceneContextDataEvent? sceneContextData) =>
        SceneLoader.Instance?.LoadSceneContext(context, DataSource is not null && GatherFromDataSource ? DataSource.GatherSceneContextData() : sceneContextData);
}

/// <summary>Collects from its scene what the next one has to know.</summary>
public abstract class SceneDataSource : Component
{
    public virtual SceneContextDataEvent? GatherSceneContextData() => null;
}
