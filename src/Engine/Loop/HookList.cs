namespace Nimbara.Engine;

/// <summary>Components in execution order that may come and go while the list runs.</summary>
internal sealed class HookList(Hook hook)
{
    private readonly List<(Component? Component, int Order)> entries = [];
    private readonly List<(Component Component, int Order)> arrivals = [];
    private bool running;
    private bool hasGaps;

    public void Add(Component component, int order)
    {
        if (running)
            arrivals.Add((component, order));
        else
            Insert(component, order);
    }

    public void Remove(Component component)
    {
        arrivals.RemoveAll(arrival => arrival.Component == component);
        var index = entries.FindIndex(entry => entry.Component == component);
        if (index < 0)
            return;
        if (running)
        {
            entries[index] = (null, entries[index].Order);
            hasGaps = true;
        }
        else
        {
            entries.RemoveAt(index);
        }
    }

    public void Run()
    {
        running = true;
        foreach (var (component, _) in entries)
        {
            if (component is not null)
                Guard.Run(component, hook);
        }

        running = false;
        if (hasGaps)
            entries.RemoveAll(static entry => entry.Component is null);
        hasGaps = false;
        foreach (var (component, order) in arrivals)
            Insert(component, order);
        arrivals.Clear();
    }

    public Component[] Snapshot() => [.. entries.Where(entry => entry.Component is not null).Select(entry => entry.Component!)];

    private void Insert(Component component, int order)
    {
        var index = entries.Count;
        while (index > 0 && entries[index - 1].Order > order)
            index--;
        entries.Insert(index, (component, order));
    }
}
