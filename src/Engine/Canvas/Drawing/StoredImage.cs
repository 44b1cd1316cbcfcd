using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A cached image, which exists until its memory is needed for others.</summary>
/// <param name="place">From units of the graphic to pixels of the target that it was drawn for.</param>
/// <param name="corner">The position of the image in that target.</param>
internal sealed class StoredImage(SKImage pixels, Matrix3x2 place, SKPointI corner)
{
    /// <summary>Null after <see cref="Drop"/>.</summary>
    public SKImage? Pixels { get; private set; } = pixels;

    public long Bytes { get; } = pixels.Info.BytesSize64;

    /// <summary>The last frame that showed it.</summary>
    public int LastUse { get; set; }

    public void Drop()
    {
        Pixels?.Dispose();
        Pixels = null;
    }

    /// <summary>Whether it can be copied there unchanged, because it has only moved by whole pixels.</summary>
    public bool FitsAt(in Matrix3x2 other, out Vector2 shift)
    {
        var way = other.Translation - place.Translation;
        shift = new Vector2(MathF.Round(way.X), MathF.Round(way.Y));
        return other.M11 == place.M11 && other.M12 == place.M12 && other.M21 == place.M21 && other.M22 == place.M22
            && Vector2.DistanceSquared(way, shift) < 0.0004f;
    }

    /// <summary>How many times larger it would be drawn there than it was made.</summary>
    public float EnlargementAt(in Matrix3x2 other) => MathF.Sqrt(MathF.Abs(other.GetDeterminant() / place.GetDeterminant()));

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

    /// <summary>The image as a shader, in units of the graphic.</summary>
    public SKShader ToShader() => Pixels!.ToShader(SKShaderTileMode.Decal, SKShaderTileMode.Decal,
        new SKSamplingOptions(SKFilterMode.Linear), (Matrix3x2.CreateTranslation(corner.X, corner.Y) * Inverse).ToSkia());

    private Matrix3x2 Inverse => Matrix3x2.Invert(place, out var inverse) ? inverse : default;
}
