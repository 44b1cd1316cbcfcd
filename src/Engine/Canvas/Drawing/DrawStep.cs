using SkiaSharp;

namespace Nimbara.Engine;

internal enum StepKind
{
    /// <summary>Draws a <see cref="Engine.Graphic"/>.</summary>
    Graphic,
    /// <summary>Takes away what was drawn where a <see cref="Engine.Hole"/> is.</summary>
    Hole,
    /// <summary>Begins a layer: all up to its end is laid down as one, with the opacity of the tint.</summary>
    Layer,
    /// <summary>Begins what the layer around it is masked with: of that stays what all up to the end covers.</summary>
    Stencil,
    /// <summary>All up to the end is drawn only inside of an <see cref="Outline"/>, or of the rectangle when there is none.</summary>
    Clip,
    /// <summary>Ends the last layer, stencil or clip that was begun.</summary>
    End,
}

/// <summary>One step on the way to the picture of a frame. Equal steps leave equal pixels.</summary>
/// <param name="Kind">What is done.</param>
/// <param name="Bounds">The pixels that it can change.</param>
/// <param name="Subject">What it is done with.</param>
/// <param name="Edition">Another one when the subject looks different.</param>
/// <param name="Placing">Where it is done.</param>
internal readonly record struct DrawStep(StepKind Kind, SKRectI Bounds, object? Subject = null, int Edition = 0, Placing Placing = default);
