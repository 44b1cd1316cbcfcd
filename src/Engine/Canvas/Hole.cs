using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Cuts the shape of its element out of <see cref="From"/>, a darkening above it. Touches pass through the hole.
/// </summary>
public sealed class Hole : Component
{
    private SKMaskFilter? softness;
    private Outline? outline;
    private Rect outlined;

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

    public float Corner { get; set { field = value; outline = null; } }

    /// <summary>How soft its edge is.</summary>
    public float Blur
    {
        get;
        set
        {
            field = value;
            softness?.Dispose();
            softness = value > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, value) : null;
        }
    }

    protected override void OnEnabled() => Open();

    protected override void OnDisabled() => Close();

    internal bool Contains(Vector2 screenPoint) => Element.Rect.Contains(Canvas.ToLocal(Element, screenPoint));

    /// <summary>Takes away what was drawn where the hole is.</summary>
    internal void Cut(SKCanvas target, in Matrix3x2 canvasToPixels, SKPaint paint)
    {
        var rect = Element.Rect;
        if (outline is null || outlined != rect)
            (outline, outlined) = (Outline.Rounded(rect, Corner), rect);
        paint.BlendMode = SKBlendMode.DstOut;
        paint.MaskFilter = softness;
        target.SetMatrix((Element.ToCanvas * canvasToPixels).ToSkia());
        target.DrawPath(outline.Track, paint);
    }

    private void Open() => (From?.Holes ??= [])?.Add(this);

    private void Close() => From?.Holes?.Remove(this);
}
