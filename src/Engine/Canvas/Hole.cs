using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// Cuts the shape of its element out of <see cref="From"/>, a darkening above it. Touches pass through the hole.
/// </summary>
public sealed class Hole : Component
{
    /// <summary>The size in pixels of the picture that shows where touches go through a sprite.</summary>
    private const int StencilSize = 64;

    private SKMaskFilter? softness;
    private SKBitmap? stencil;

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

    /// <summary>The shape of the hole, stretched to the element. A rounded rectangle if there is none.</summary>
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            stencil?.Dispose();
            stencil = null;
            Edition = Editions.Next();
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

    /// <summary>Whether touches pass through at a point of the element, relative to its pivot.</summary>
    internal bool IsOpenAt(Vector2 point)
    {
        var rect = Element.Rect;
        if (!rect.Contains(point) || Sprite is null)
            return rect.Contains(point);
        var share = (point - new Vector2(rect.Left, rect.Bottom)) / rect.Size;
        var last = StencilSize - 1;
        return (stencil ??= DrawStencil(Sprite)).GetPixel((int)(share.X * last), (int)((1 - share.Y) * last)).Alpha > 127;
    }

    /// <summary>Rises when it looks different.</summary>
    internal int Edition { get; private set; }

    protected override void OnEnabled() => Open();

    protected override void OnDisabled() => Close();

    /// <summary>The bounds of what it erases when its element has this size.</summary>
    internal SKRect BoundsIn(Vector2 size)
    {
        // A blur is invisible beyond three times its radius.
        var reach = 3 * Blur;
        return new SKRect(-reach, -reach, size.X + reach, size.Y + reach);
    }

    /// <summary>Erases what was drawn inside the hole.</summary>
    internal void Cut(in Placing placing, SKCanvas target)
    {
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
        var corner = Math.Min(Corner, Math.Min(placing.Size.X, placing.Size.Y) / 2);
        target.SetMatrix(placing.ToPixels.ToSkia());
        if (Sprite is { } form)
        {
            using var blur = Blur > 0 ? SKImageFilter.CreateBlur(Blur, Blur) : null;
            paint.ImageFilter = blur;
            target.Translate(0, placing.Size.Y);
            target.Scale(placing.Size.X / form.Size.X, -placing.Size.Y / form.Size.Y);
            target.DrawPicture(form.Drawing, paint);
            return;
        }

        paint.MaskFilter = softness;
        target.DrawRoundRect(new SKRect(0, 0, placing.Size.X, placing.Size.Y), corner, corner, paint);
    }

    private static SKBitmap DrawStencil(Sprite form)
    {
        var picture = new SKBitmap(StencilSize, StencilSize);
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        canvas.Scale(StencilSize / form.Size.X, StencilSize / form.Size.Y);
        canvas.DrawPicture(form.Drawing);
        return picture;
    }

    private void Open() => (From?.Holes ??= [])?.Add(this);

    private void Close() => From?.Holes?.Remove(this);
}
