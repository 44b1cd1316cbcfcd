namespace Nimbara.SecondaryObjective;

public abstract class SecondaryObjectiveEvents : CatalogueEvent;

public sealed class SecondaryObjectiveStartedEvent(int startingAmount, SecondaryObjectiveModel secondaryObjectiveModel) : SecondaryObjectiveEvents
{
    public int StartingAmount { get; } = startingAmount;
    public SecondaryObjectiveModel SecondaryObjectiveModel { get; } = secondaryObjectiveModel;
}

public sealed class SecondaryObjectiveProgressionEvent(int amount, int requiredAmount) : SecondaryObjectiveEvents
{
    public int Amount { get; } = amount;
    public int RequiredAmount { get; } = requiredAmount;
}

/// <summary>An objective appears, or is gone.</summary>
public sealed class SecondaryObjectiveToggleEvent(bool toggleState) : SecondaryObjectiveEvents
{
    public bool ToggleState { get; } = toggleState;
}

/// <summary>The player wants to be paid.</summary>
public sealed class SecondaryObjectiveTryToCompleteEvent : SecondaryObjectiveEvents;

/// <summary>Completes the objective, however far it is.</summary>
public sealed class CompleteSecondaryInstantlyEvent : SecondaryObjectiveEvents;

/// <summary>No objective is left to do.</summary>
public sealed class SecondaryObjectiveCompletedAllObjectivesEvent : SecondaryObjectiveEvents;
