using System.Collections;

namespace Nimbara.Engine;

/// <summary>Calls its actions in order. If one throws, the others are still called.</summary>
public sealed class ActionList : IEnumerable<Action>
{
    private readonly List<Action> actions = [];

    public void Add(Action action) => actions.Add(action);

    /// <summary>Removes the last equal action.</summary>
    public void Remove(Action action)
    {
        var index = actions.LastIndexOf(action);
        if (index >= 0)
            actions.RemoveAt(index);
    }

    public void Clear() => actions.Clear();

    public void Invoke()
    {
        foreach (var action in actions.ToArray())
            Guard.Run(action);
    }

    public IEnumerator<Action> GetEnumerator() => actions.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
