using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Cuts the shape of its element out of <see cref="From"/>, a darkening above it. Touches pass through the hole.
/// </summary>
public sealed class Hole : Component
{
    private SKMaskFilter? softness;

    public Graphic? From
    {
        get;
        set
        {
            if (IsRunning)
                Close();
            field = value;
            if (IsRunning)
                Open();
        }
    }

    public float Corner
    {
        get;
        set
        {
            field = value;
            Edition = Editions.Next();
        }
    }

    /// <summary>How soft its edge is.</summary>
    public float Blur
    {
        get;
        set
        {
            field = value;
            Edition = Editions.Next();
            softness?.Dispose();
            softness = value > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, value) : null;
        }
    }

    /// <summary>Rises when it looks different.</summary>
    internal int Edition { get; private set; }

    protected override void OnEnabled() => Open();

    protected override void OnDisabled() => Close();

    /// <summary>Where it takes something away when its element has this size.</summary>
    internal SKRect BoundsIn(Vector2 size)
    {
        // Beyond three times its measure nothing is left of a blur.
        var reach = 3 * Blur;
        return new SKRect(-reach, -reach, size.X + reach, size.Y + reach);
    }

    /// <summary>Takes away what was drawn where the hole is.</summary>
    internal void Cut(in Placing placing, SKCanvas target)
    {
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut, MaskFilter = softness };
        var corner = Math.Min(Corner, Math.Min(placing.Size.X, placing.Size.Y) / 2);
        target.SetMatrix(placing.ToPixels.ToSkia());
        target.DrawRoundRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), corner, corner, paint);
    }

    private void Open() => (From?.Holes ??= [])?.Add(this);

    private void Close() => From?.Holes?.Remove(this);
}
