namespace Nimbara.Engine;

/// <summary>Components in execution order, which may be added and removed while the list runs.</summary>
internal sealed class HookList
{
    private readonly List<Component?> components = [];
    private readonly List<Component> arrivals = [];
    private bool running;

    public void Add(Component component)
    {
        if (running)
            arrivals.Add(component);
        else
            Insert(component);
    }

    public void Remove(Component component)
    {
        arrivals.Remove(component);
        var index = components.IndexOf(component);
        if (index < 0)
            return;
        if (running)
            components[index] = null;
        else
            components.RemoveAt(index);
    }

    /// <summary>
    /// Calls the hook on all components, except for destroyed ones, and for those that are added during the run.
    /// </summary>
    public void Run(Hook hook)
    {
        running = true;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is { IsDestroyed: false } component)
                Guard.Run(component, hook);
        }

        running = false;
        components.RemoveAll(static component => component is null);
        foreach (var component in arrivals)
            Insert(component);
        arrivals.Clear();
    }

    private void Insert(Component component)
    {
        var index = components.Count;
        while (index > 0 && components[index - 1]!.Hooks.Order > component.Hooks.Order)
            index--;
        components.Insert(index, component);
    }
}
