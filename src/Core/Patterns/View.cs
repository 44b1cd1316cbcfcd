namespace Trelvane.Core.Patterns;

/// <summary>The visible part of a feature.</summary>
public abstract class View : Component;
