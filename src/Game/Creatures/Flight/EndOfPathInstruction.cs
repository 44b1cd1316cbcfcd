namespace Nimbara.Creatures;

/// <summary>What happens past the end of a path.</summary>
public enum EndOfPathInstruction
{
    /// <summary>It begins again.</summary>
    Loop = 0,

    /// <summary>It leads back.</summary>
    Reverse = 1,

    /// <summary>Nothing.</summary>
    Stop = 2,
}
