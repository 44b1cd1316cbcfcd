namespace Nimbara.Engine;

/// <summary>Finds the object that handles an event of the pointer.</summary>
internal static class PointerHandling
{
    /// <summary>The object itself or the nearest parent that has a running component of this kind.</summary>
    public static SceneObject? HandlerOf<T>(this SceneObject? hit) where T : class
    {
        for (var at = hit; at is not null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is T && component.IsRunning)
                    return at;
            }
        }

        return null;
    }
}
