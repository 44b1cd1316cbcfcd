namespace Trelvane.Core.Patterns;

/// <summary>The settings and content of a feature.</summary>
public abstract class Model;
