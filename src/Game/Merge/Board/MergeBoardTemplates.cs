namespace Drennic.Merge;

/// <summary>What the board is built from.</summary>
public static class MergeBoardTemplates
{
    public static void Register()
    {
        Assets.AddTemplate("MergeGridView", () => new Element("Merge board") { Components = { new MergeGridView() } });
        Assets.AddTemplate("MergeTile", Tile);
    }

    private static Element Tile()
    {
        var item = new ItemView();
        return new Element { Components = { new TileView { Item = item } }, Children = { new Element("Item") { Components = { item } } } };
    }
}
