namespace Nimbara.Engine;

/// <summary>An authored file is missing or wrong; the message names file, place and reason.</summary>
public sealed class DefinitionException(string message, Exception? inner = null) : Exception(message, inner);
