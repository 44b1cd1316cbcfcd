/// <summary>Lets a button do different things at different times of the day.</summary>
public sealed class ButtonTimeOfDayBehaviours : Component
{
    public DynamicEnvironmentView? DynamicEnvironmentView { get; init; }

    /// <summary>For times of the day without a behaviour of their own.</summary>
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
