namespace Nimbara.Engine;

/// <summary>One drawn letter, in parts of the text size.</summary>
/// <param name="Character">The first character that it stands for, counted in the whole text.</param>
/// <param name="Advance">From here to the next glyph.</param>
internal readonly record struct Glyph(ushort Id, int Character, float Advance, float OffsetX, float OffsetY);
