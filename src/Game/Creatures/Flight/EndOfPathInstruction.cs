namespace Nimbara.Creatures;

/// <summary>What happens past the end of a path.</summary>
public enum EndOfPathInstruction
{
    /// <summary>It starts again from the beginning.</summary>
    Loop = 0,

    /// <summary>It leads back.</summary>
    Reverse = 1,

    /// <summary>It stays at the end.</summary>
    Stop = 2,
}
