using System.Numerics;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>
/// Mipmaps: a picture followed by smaller copies, each half as wide and high. They are not made by the graphics card,
/// because the whole game would have to wait for it.
/// </summary>
internal static class Levels
{
    public static int CountOf(int width, int height) => BitOperations.Log2((uint)Math.Max(width, height)) + 1;

    /// <summary>The size of the picture and all its copies, at four bytes per pixel.</summary>
    public static int BytesOf(int width, int height)
    {
        var pixels = 0;
        for (var level = 0; level < CountOf(width, height); level++)
            pixels += Half(width, level) * Half(height, level);
        return 4 * pixels;
    }

    /// <summary>Calculates the copies from the picture at the beginning.</summary>
    public static void Fill(Span<byte> bytes, int width, int height)
    {
        var from = MemoryMarshal.Cast<byte, uint>(bytes);
        while (width > 1 || height > 1)
        {
            var (halfWidth, halfHeight) = (Half(width, 1), Half(height, 1));
            var to = from[(width * height)..];
            for (var y = 0; y < halfHeight; y++)
            {
                var row = from.Slice(2 * y * width, width);
                var next = from.Slice(Math.Min(2 * y + 1, height - 1) * width, width);
                for (var x = 0; x < halfWidth; x++)
                {
                    var (left, right) = (2 * x, Math.Min(2 * x + 1, width - 1));
                    to[y * halfWidth + x] = Mean(row[left], row[right], next[left], next[right]);
                }
            }

            from = to;
            (width, height) = (halfWidth, halfHeight);
        }
    }

    /// <summary>Averages two of the four bytes at a time, which leaves room between them for the sum.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint pair = 0x00FF00FF, half = 0x00020002;
        var low = (a & pair) + (b & pair) + (c & pair) + (d & pair) + half;
        var high = (a >> 8 & pair) + (b >> 8 & pair) + (c >> 8 & pair) + (d >> 8 & pair) + half;
        return (low >> 2 & pair) | (high >> 2 & pair) << 8;
    }

    private static int Half(int size, int times) => Math.Max(1, size >> times);
}
