using System.Collections.Concurrent;
using System.Reflection;

namespace Nimbara.Engine;

/// <summary>Which hooks a type of component overrides, so that the others need not be called, and its execution order.</summary>
internal sealed record ComponentHooks(int Order, bool PhysicsStep, bool Update, bool LateUpdate, bool Focus)
{
    private static readonly ConcurrentDictionary<Type, ComponentHooks> known = [];

    public static ComponentHooks Of(Type type) => known.GetOrAdd(type, static type => new ComponentHooks(
        type.GetCustomAttribute<ExecutionOrderAttribute>()?.Order ?? 0,
        Overrides(type, "OnPhysicsStep"), Overrides(type, "OnUpdate"), Overrides(type, "OnLateUpdate"),
        Overrides(type, "OnFocusChanged")));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);

    /// <summary>By execution order, and stable.</summary>
    public static void Sort(List<Component> components)
    {
        if (components.TrueForAll(static component => component.Hooks.Order == 0))
            return;
        var sorted = components.OrderBy(static component => component.Hooks.Order).ToArray();
        components.Clear();
        components.AddRange(sorted);
    }
}
