namespace Nimbara.Engine;

/// <summary>Finds who hears of a pointer, and tells them. One that throws costs only its own call.</summary>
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

    public static void Tell<T>(this SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        // By index, because a handler may add or remove components.
        for (var i = 0; target.Exists() && i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || !component.IsRunning || component.IsDestroyed)
                continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, component);
            }
        }
    }
}
