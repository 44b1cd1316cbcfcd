namespace Drennic.Util;

/// <summary>Marks a template that plays by itself, like a video.</summary>
public sealed class Clip : Component
{
    /// <summary>In seconds.</summary>
    public required float Duration { get; init; }
}
