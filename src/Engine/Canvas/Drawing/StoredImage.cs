using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>What was drawn once to be shown often. It is there until its memory is wanted for others.</summary>
/// <param name="pixels">The image.</param>
/// <param name="place">From the units of what is seen to the pixels of the target for which it was drawn.</param>
/// <param name="corner">Where the image lay in that target.</param>
internal sealed class StoredImage(SKImage pixels, Matrix3x2 place, SKPointI corner)
{
    /// <summary>Enlarged more than this, pixels show.</summary>
    private const float MostEnlarged = 1.3f;

    /// <summary>Null when it had to go.</summary>
    public SKImage? Pixels { get; private set; } = pixels;

    public long Bytes { get; } = pixels.Info.BytesSize64;

    /// <summary>The frame that showed it last.</summary>
    public int LastUse { get; set; }

    public void Drop()
    {
        Pixels?.Dispose();
        Pixels = null;
    }

    /// <summary>Whether the pixels can be put elsewhere as they are, that is some whole pixels to the side.</summary>
    public bool FitsAt(in Matrix3x2 other, out Vector2 shift)
    {
        var way = other.Translation - place.Translation;
        shift = new Vector2(MathF.Round(way.X), MathF.Round(way.Y));
        return other.M11 == place.M11 && other.M12 == place.M12 && other.M21 == place.M21 && other.M22 == place.M22
            && Vector2.DistanceSquared(way, shift) < 0.0004f;
    }

    public bool IsTooSmallFor(in Matrix3x2 other) =>
        MathF.Abs(other.GetDeterminant()) > MathF.Abs(place.GetDeterminant()) * MostEnlarged * MostEnlarged;

    public void Draw(in Matrix3x2 at, SKCanvas target, SKPaint? paint)
    {
        if (FitsAt(at, out var shift))
        {
            target.ResetMatrix();
            target.DrawImage(Pixels, corner.X + shift.X, corner.Y + shift.Y, SKSamplingOptions.Default, paint);
            return;
        }

        var matrix = Inverse * at;
        var isMuchSmaller = MathF.Abs(matrix.GetDeterminant()) < 0.4f;
        target.SetMatrix(matrix.ToSkia());
        target.DrawImage(Pixels, corner, new SKSamplingOptions(SKFilterMode.Linear, isMuchSmaller ? SKMipmapMode.Linear : SKMipmapMode.None), paint);
    }

    /// <summary>The image as a colour for each place, given in the units of what is seen.</summary>
    public SKShader ToShader() => Pixels!.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal,
        new SKSamplingOptions(SKFilterMode.Linear), (Matrix3x2.CreateTranslation(corner.X, corner.Y) * Inverse).ToSkia());

    private Matrix3x2 Inverse => Matrix3x2.Invert(place, out var inverse) ? inverse : default;
}
