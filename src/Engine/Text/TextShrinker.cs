using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Finds the largest scale at which a text fits without cutting a word.</summary>
internal static class TextShrinker
{
    private const int Steps = 7;

    public static (TextBlock Block, float Scale) Fit(ShapedText text, Vector2 room, bool wraps, float align, float smallest)
    {
        var block = new TextBlock(text, room.X, wraps, align);
        if (smallest >= 1 || Fits(block, room))
            return (block, 1);

        var (fitting, tooLarge) = (smallest, 1f);
        for (var step = 0; step < Steps; step++)
        {
            var middle = (fitting + tooLarge) / 2;
            if (Fits(new TextBlock(text, room.X / middle, wraps, align), room / middle))
                fitting = middle;
            else
                tooLarge = middle;
        }

        return (new TextBlock(text, room.X / fitting, wraps, align), fitting);
    }

    /// <summary>The spacing above the first and below the last line may stick out.</summary>
    private static bool Fits(TextBlock block, Vector2 room) =>
        block.Size.X <= room.X + 0.01f && block.Size.Y - block.Spare <= room.Y && !block.CutsWords;
}
