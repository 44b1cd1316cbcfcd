namespace Nimbara.Engine;

/// <summary>A key that went down or repeats because it is held, or <paramref name="Typed"/> characters: then there is no key.</summary>
internal readonly record struct KeyStroke(Key Key, string Typed, bool Shift, bool Command);
