using System.Reflection;

namespace Nimbara.Engine;

/// <summary>Who is called when in a frame. Only components that override a hook stand in its list.</summary>
internal sealed class UpdateLists
{
    private readonly Dictionary<Type, Hooks> known = [];
    private readonly List<Component> unstarted = [];
    private readonly List<Component> starting = [];
    private readonly HookList physics = new(Hook.PhysicsStep);
    private readonly HookList update = new(Hook.Update);
    private readonly HookList lateUpdate = new(Hook.LateUpdate);
    private readonly HookList focus = new(Hook.FocusLost);

    private sealed record Hooks(int Order, bool Physics, bool Update, bool LateUpdate, bool Focus);

    public void Add(Component component)
    {
        if (component.HasStarted)
            Enlist(component);
        else
            unstarted.Add(component);
        if (HooksOf(component).Focus)
            focus.Add(component, 0);
    }

    public void Remove(Component component)
    {
        unstarted.Remove(component);
        physics.Remove(component);
        update.Remove(component);
        lateUpdate.Remove(component);
        focus.Remove(component);
    }

    public void RunPhysicsStep() => physics.Run();

    /// <summary>Starts all that were made before this step, then updates; what they make waits for the next frame.</summary>
    public void RunUpdate()
    {
        if (unstarted.Count > 0)
            Start();
        update.Run();
    }

    public void RunLateUpdate() => lateUpdate.Run();

    public void TellFocus(bool focused)
    {
        foreach (var component in focus.Snapshot())
            Guard.Run(component, focused ? Hook.FocusGained : Hook.FocusLost);
    }

    private void Start()
    {
        starting.AddRange(unstarted);
        unstarted.Clear();
        if (starting.Exists(c => HooksOf(c).Order != 0))
            starting.Sort((a, b) => HooksOf(a).Order.CompareTo(HooksOf(b).Order));
        foreach (var component in starting)
        {
            // Switched off by another one's start: it gets its own when it is switched on again.
            if (!component.IsRunning || component.HasStarted)
                continue;
            component.HasStarted = true;
            Guard.Run(component, Hook.Started);
            if (component.IsRunning)
                Enlist(component);
        }

        starting.Clear();
    }

    private void Enlist(Component component)
    {
        var hooks = HooksOf(component);
        if (hooks.Physics)
            physics.Add(component, hooks.Order);
        if (hooks.Update)
            update.Add(component, hooks.Order);
        if (hooks.LateUpdate)
            lateUpdate.Add(component, hooks.Order);
    }

    private Hooks HooksOf(Component component)
    {
        var type = component.GetType();
        if (!known.TryGetValue(type, out var hooks))
        {
            hooks = new Hooks(type.GetCustomAttribute<ExecutionOrderAttribute>()?.Order ?? 0,
                Overrides("OnPhysicsStep"), Overrides("OnUpdate"),
                Overrides("OnLateUpdate"), Overrides("OnFocusChanged"));
            known.Add(type, hooks);
        }

        return hooks;

        bool Overrides(string hook) => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!
            .DeclaringType != typeof(Component);
    }
}
