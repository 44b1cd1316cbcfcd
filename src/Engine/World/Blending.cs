namespace Nimbara.Engine;

/// <summary>How a transparent material mixes with what is behind it.</summary>
public enum Blending
{
    /// <summary>Covers it according to its opacity.</summary>
    Over,

    /// <summary>Adds its colour.</summary>
    Light,

    /// <summary>
    /// Darkens it only once where several shadows overlap. The opacity of the picture keeps track of that.
    /// </summary>
    Shade,
}
