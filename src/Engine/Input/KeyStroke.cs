namespace Nimbara.Engine;

/// <summary>Either a key that went down or repeats because it is held, or <paramref name="Typed"/> characters without a key.</summary>
internal readonly record struct KeyStroke(Key Key, string Typed, bool Shift, bool Command);
