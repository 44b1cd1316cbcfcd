namespace Nimbara.Engine.Tests;

/// <summary>Logs its hooks as "name hook", and can run an action of the test in any of them.</summary>
internal sealed class Teller(List<string> told) : Component
{
    public Dictionary<string, Action> At { get; init; } = [];

    protected override void OnCreated() => Tell("created");
    protected override void OnEnabled() => Tell("enabled");
    protected override void OnStarted() => Tell("started");
    protected override void OnPhysicsStep() => Tell("physics");
    protected override void OnUpdate() => Tell("update");
    protected override void OnLateUpdate() => Tell("late");
    protected override void OnFocusChanged(bool focused) => Tell(focused ? "focused" : "unfocused");
    protected override void OnDisabled() => Tell("disabled");
    protected override void OnDestroyed() => Tell("destroyed");

    private void Tell(string hook)
    {
        told.Add($"{Owner.Name} {hook}");
        if (At.TryGetValue(hook, out var action))
            action();
    }
}
