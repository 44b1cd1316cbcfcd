namespace Trelvane.Core.Patterns;

/// <summary>Authored tuning and content of a feature.</summary>
public abstract class Model;
