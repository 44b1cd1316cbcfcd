using System.Collections;

namespace Nimbara.Engine;

/// <summary>Calls its actions in order; one that throws costs only its own call.</summary>
public sealed class ActionList : IEnumerable<Action>
{
    private readonly List<Action> actions = [];

    public void Add(Action action) => actions.Add(action);

    /// <summary>Takes the last equal one away.</summary>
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
