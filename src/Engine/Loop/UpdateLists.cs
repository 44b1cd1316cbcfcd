namespace Nimbara.Engine;

/// <summary>Calls the hooks of a frame, and only on components that override them.</summary>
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

    /// <summary>Starts all new components, then updates. What is created during that starts in the next frame.</summary>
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
            // Disabled by the start of another component. It will start after it is enabled again.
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
