using SkiaSharp;

namespace Nimbara.Engine;

internal enum StepKind
{
    /// <summary>Draws a <see cref="Engine.Graphic"/>.</summary>
    Graphic,
    /// <summary>Erases what was drawn inside of a <see cref="Engine.Hole"/>.</summary>
    Hole,
    /// <summary>Begins a layer: everything up to its end is drawn as one, with the opacity of the tint.</summary>
    Layer,
    /// <summary>Begins the mask of the surrounding layer: only what the steps up to its end cover remains visible.</summary>
    Stencil,
    /// <summary>Everything up to its end is drawn only inside of an <see cref="Outline"/>, or of the rectangle if there is none.</summary>
    Clip,
    /// <summary>Ends the innermost layer, stencil or clip.</summary>
    End,
}

/// <summary>One step in drawing a frame. Equal steps produce equal pixels.</summary>
/// <param name="Bounds">The pixels that it can change.</param>
/// <param name="Edition">Changes whenever the subject looks different.</param>
internal readonly record struct DrawStep(StepKind Kind, SKRectI Bounds, object? Subject = null, int Edition = 0, Placing Placing = default);
