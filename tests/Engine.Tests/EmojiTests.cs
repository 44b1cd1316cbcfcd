using System.Text;

namespace Nimbara.Engine.Tests;

public sealed class EmojiTests
{
    [Theory]
    [InlineData("🐋")]
    [InlineData("❤️")]
    [InlineData("👍🏽")]
    [InlineData("👩‍🚀")]
    public void EmojiAreThereOnAnyMachineAsOneSign(string emoji)
    {
        var typeface = Typefaces.For(emoji, Weight.Regular);
        Assert.True(typeface.Has(Rune.GetRuneAt(emoji, 0)));
        Assert.Single(typeface.Shape(emoji, 0, emoji.Length, tabular: false), static glyph => glyph.Advance > 0);
    }
}
