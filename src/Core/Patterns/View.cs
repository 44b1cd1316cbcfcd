namespace Trelvane.Core.Patterns;

/// <summary>What a player sees of a feature.</summary>
public abstract class View : Component;
