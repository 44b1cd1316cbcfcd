namespace Trelvane.Initialization;

/// <summary>One step of the program's start.</summary>
public abstract class GameInitStep : Component;
