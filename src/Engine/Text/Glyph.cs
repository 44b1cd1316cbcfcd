namespace Nimbara.Engine;

/// <summary>One drawn letter. Lengths are relative to the text size.</summary>
/// <param name="Character">The index in the whole text of the first character that it represents.</param>
/// <param name="Advance">The distance to the next glyph.</param>
internal readonly record struct Glyph(ushort Id, int Character, float Advance, float OffsetX, float OffsetY);
