namespace Nimbara.Engine;

/// <summary>Who is called when in a frame. Only components that override a hook stand in its list.</summary>
internal sealed class UpdateLists
{
    private readonly List<Component> unstarted = [];
    private readonly List<Component> starting = [];
    private readonly HookList physics = new();
    private readonly HookList update = new();
    private readonly HookList lateUpdate = new();
    private readonly HookList focus = new();

    public void Add(Component component)
    {
        if (component.HasStarted)
            Enlist(component);
        else
            unstarted.Add(component);
        if (component.Hooks.Focus)
            focus.Add(component);
    }

    public void Remove(Component component)
    {
        if (!component.HasStarted)
            unstarted.Remove(component);
        if (component.Hooks.PhysicsStep)
            physics.Remove(component);
        if (component.Hooks.Update)
            update.Remove(component);
        if (component.Hooks.LateUpdate)
            lateUpdate.Remove(component);
        if (component.Hooks.Focus)
            focus.Remove(component);
    }

    public void RunPhysicsStep() => physics.Run(Hook.PhysicsStep);

    /// <summary>Starts all that were made before this step, then updates; what they make waits for the next frame.</summary>
    public void RunUpdate()
    {
        if (unstarted.Count > 0)
            Start();
        update.Run(Hook.Update);
    }

    public void RunLateUpdate() => lateUpdate.Run(Hook.LateUpdate);

    public void TellFocus(bool focused) => focus.Run(focused ? Hook.FocusGained : Hook.FocusLost);

    private void Start()
    {
        starting.AddRange(unstarted);
        unstarted.Clear();
        ComponentHooks.Sort(starting);
        foreach (var component in starting)
        {
            // Switched off by another one's start: it gets its own when it is switched on again.
            if (!component.IsRunning || component.HasStarted)
                continue;
            Guard.Run(component, Hook.Started);
            component.HasStarted = true;
            if (component.IsRunning)
                Enlist(component);
        }

        starting.Clear();
    }

    private void Enlist(Component component)
    {
        if (component.Hooks.PhysicsStep)
            physics.Add(component);
        if (component.Hooks.Update)
            update.Add(component);
        if (component.Hooks.LateUpdate)
            lateUpdate.Add(component);
    }
}
