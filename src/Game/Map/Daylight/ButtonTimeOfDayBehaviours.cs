/// <summary>Lets a button do something else at some times of the day.</summary>
public sealed class ButtonTimeOfDayBehaviours : Component
{
    public DynamicEnvironmentView? DynamicEnvironmentView { get; init; }

    /// <summary>At all times that have no behaviour of their own.</summary>
    public Action? DefaultBehaviour { get; init; }

    public Dictionary<TimeOfDay, Action> Behaviours { get; init; } = [];

    public void OnClick()
    {
        if (DynamicEnvironmentView is { CurrentTimeOfDay: var time } && Behaviours.TryGetValue(time, out var behaviour))
            behaviour();
        else
            DefaultBehaviour?.Invoke();
    }
}
