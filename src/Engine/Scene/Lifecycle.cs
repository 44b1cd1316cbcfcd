namespace Nimbara.Engine;

/// <summary>Calls the hooks of components when objects are activated, moved or destroyed.</summary>
internal static class Lifecycle
{
    /// <summary>To be called after an object was added, moved or switched on or off.</summary>
    public static void Refresh(SceneObject changed) => Refresh([changed]);

    /// <summary>For several objects at once, so that all of a scene is created before anything is enabled.</summary>
    public static void Refresh(ReadOnlySpan<SceneObject> changed)
    {
        var affected = new List<Component>();
        foreach (var root in changed)
            Mark(root, IsActive(root), affected);
        ComponentHooks.Sort(affected);
        Run(affected);
    }

    public static void Refresh(Component component)
    {
        if (component.OwnerOrNull is { } owner && (owner.IsActiveInScene || component.HasBeenEnabled))
            Run([component]);
    }

    private static bool IsActive(SceneObject target) =>
        target.Active && !target.IsDestroyed && (target.Parent?.IsActiveInScene ?? target.RootOf is { IsLoaded: true });

    private static void Mark(SceneObject target, bool active, List<Component> affected)
    {
        if (target.IsActiveInScene == active)
            return;
        target.IsActiveInScene = active;
        foreach (var component in target.Components)
            affected.Add(component);
        foreach (var child in target.Children.WithDestroyed)
            Mark(child, active && child.Active && !child.IsDestroyed, affected);
    }

    private static void Run(List<Component> affected)
    {
        foreach (var component in affected)
        {
            if (component.HasBeenCreated || component.IsDestroyed || !component.Owner.IsActiveInScene)
                continue;
            component.HasBeenCreated = true;
            Guard.Run(component, Hook.Created);
        }

        foreach (var component in affected)
        {
            // The hooks may have changed things again, so check the current state.
            var owner = component.Owner;
            if (!owner.IsActiveInScene)
                Runtime.Current.Routines.StopAll(component);

            var shouldRun = component.HasBeenCreated && !component.IsDestroyed && component.Enabled && owner.IsActiveInScene;
            if (shouldRun == component.HasBeenEnabled)
                continue;
            component.HasBeenEnabled = shouldRun;
            if (shouldRun)
            {
                Runtime.Current.Updates.Add(component);
                Guard.Run(component, Hook.Enabled);
            }
            else
            {
                Runtime.Current.Updates.Remove(component);
                Guard.Run(component, Hook.Disabled);
            }
        }
    }

    public static void Move(SceneObject target, SceneObject? parent, bool keepPlace)
    {
        if (parent is not null && parent.IsBelow(target))
            throw new InvalidOperationException($"{target} cannot move below itself.");
        var scene = target.Scene ?? Scenes.Active;
        var (position, rotation, scale) = (target.Position, target.Rotation, target.Scale);
        target.Siblings?.Detach(target);
        (parent?.Children ?? scene.Roots).Attach(target);
        if (keepPlace)
        {
            target.Scale = scale;
            target.Rotation = rotation;
            target.Position = position;
        }

        Refresh(target);
    }

    public static void Destroy(SceneObject target)
    {
        if (target.IsDestroyed)
            return;
        MarkDestroyed(target);
        target.NotifyLayoutChanged();
        Runtime.Current.Doomed.Add(target);
    }

    public static void Destroy(Component component)
    {
        if (component.IsDestroyed)
            return;
        component.IsDestroyed = true;
        component.OwnerOrNull?.NotifyLayoutChanged();
        Runtime.Current.Doomed.Add(component);
    }

    public static void DestroyNow(SceneObject target)
    {
        MarkDestroyed(target);
        var components = new List<Component>();
        CollectAll(target, components);
        Refresh(target);
        // If this is called from a hook, others may not have been disabled yet.
        Run(components);
        foreach (var component in components)
            End(component);
        target.Siblings?.Detach(target);
    }

    internal static void DestroyNow(Component component)
    {
        component.IsDestroyed = true;
        component.Enabled = false;
        End(component);
        component.OwnerOrNull?.Components.Remove(component);
    }

    private static void End(Component component)
    {
        Runtime.Current.Routines.StopAll(component);
        if (!component.HasBeenCreated)
            return;
        component.HasBeenCreated = false;
        Guard.Run(component, Hook.Destroyed);
    }

    private static void MarkDestroyed(SceneObject target)
    {
        if (!target.IsDestroyed)
            target.Siblings?.CountDestroyed();
        target.IsDestroyed = true;
        foreach (var component in target.Components)
            component.IsDestroyed = true;
        foreach (var child in target.Children.WithDestroyed)
            MarkDestroyed(child);
    }

    private static void CollectAll(SceneObject target, List<Component> components)
    {
        foreach (var component in target.Components)
            components.Add(component);
        foreach (var child in target.Children.WithDestroyed)
            CollectAll(child, components);
    }
}
