namespace Nimbara.UI.Dex;

/// <summary>A trait as the office drew and described it: four elements, one in each corner of the sheet.</summary>
public sealed class TraitPage : Element
{
    /// <summary>Between a text and the lower edge of its element.</summary>
    private const float Foot = 74;

    private static readonly Vector2 sheet = new(1990, 2550);
    private static readonly TextStyle handwriting = new(Weight.SemiBold, 96, 98, Handwritten: true);

    /// <param name="trait">The trait.</param>
    /// <param name="width">The width of the page. Pictures and texts are laid out on a larger sheet, which is scaled down.</param>
    public TraitPage(CreatureTrait trait, float width) : base("Trait")
    {
        (string Picture, string Text, DexElementSize Size, Vector2 Corner, float Angle)[] elements =
        [
            (trait.TopLeftImageKey, trait.TopLeftText, trait.TopLeftElementSize, Side.TopLeft, 1),
            (trait.TopRightImageKey, trait.TopRightText, trait.TopRightElementSize, Side.TopRight, -0.9f),
            (trait.BottomRightImageKey, trait.BottomRightText, trait.BottomRightElementSize, Side.BottomRight, 0.8f),
            (trait.BottomLeftImageKey, trait.BottomLeftText, trait.BottomLeftElementSize, Side.BottomLeft, -1),
        ];
        Size = sheet;
        LocalScale = new Vector3(width / sheet.X);
        Children.Add(new Element("Paper") { Margin = 0, Components = { new Picture("FieldGuide[paper]") { Color = trait.PaperColor } } });
        Children.Add(elements.Where(static element => element.Picture.Length > 0).Select(element => Draw(element.Picture, element.Size, element.Corner)));
        Children.Add(elements.Where(static element => element.Text.Length > 0).Select(element => Write(element.Text, element.Size, element.Corner, element.Angle)));
    }

    private static Vector2 SizeOf(DexElementSize size) => size switch
    {
        DexElementSize.FullPage => sheet,
        DexElementSize.HalfPage => sheet with { Y = sheet.Y / 2 },
        _ => sheet / 2,
    };

    private static Element Draw(string key, DexElementSize size, Vector2 corner)
    {
        var picture = new Picture();
        var place = new Element("Drawing") { At = corner, Size = SizeOf(size), Components = { picture } };
        _ = Load();
        return place;

        async Task Load()
        {
            picture.Sprite = await AssetLoader.TryLoadSpriteAsync(key);
            if (picture.Sprite is null)
                Log.Warning($"Failed to load field guide image with key: [{key}]");
        }
    }

    /// <summary>Slightly tilted, like handwriting, and more so in a small corner.</summary>
    private static Element Write(string text, DexElementSize size, Vector2 corner, float angle)
    {
        var room = SizeOf(size);
        return new Element("Text")
        {
            At = corner, Pivot = Side.Bottom, Size = room, Offset = room * (Side.Bottom - corner), Angle = size == DexElementSize.QuarterPage ? angle : angle * 0.45f,
            Children = { new Element { Margin = new(0, 0, 0, Foot), Components = { new Label(text) { Style = handwriting, Color = Palette.Text, Align = Side.Bottom } } } },
        };
    }
}
