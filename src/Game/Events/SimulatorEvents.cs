namespace Drennic.Events;

/// <summary>Starts the play simulator.</summary>
public sealed class StartSimulatorEvent : SimulatorEvent;

/// <summary>Stops the play simulator.</summary>
public sealed class EndSimulatorEvent : SimulatorEvent;
