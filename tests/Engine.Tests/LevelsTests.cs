using System.Globalization;

namespace Nimbara.Engine.Tests;

public sealed class LevelsTests
{
    /// <summary>Sizes shrink to one pixel, even if a side is odd or reaches one pixel before the other.</summary>
    [Theory]
    [InlineData(2, 2, "8 16 0 8 | 8")]
    [InlineData(4, 1, "8 16 0 200 | 12 100 | 56")]
    [InlineData(3, 2, "8 16 90 0 8 90 | 8")]
    public void HalvesAPictureDownToOnePixel(int width, int height, string levels)
    {
        byte[] wanted = [.. levels.Replace("|", "", StringComparison.Ordinal).Split(' ', StringSplitOptions.RemoveEmptyEntries).SelectMany(static tone => Enumerable.Repeat(byte.Parse(tone, CultureInfo.InvariantCulture), 4))];
        var bytes = new byte[Levels.BytesOf(width, height)];
        wanted.AsSpan(0, 4 * width * height).CopyTo(bytes);

        Levels.Fill(bytes, width, height);

        Assert.Equal(wanted, bytes);
    }
}
