namespace Nimbara.ItemStorage;

/// <summary>The drawer in which items wait for their time.</summary>
public sealed class StoragePanel : Panel
{
    private static readonly Vector2 open = new(1016, 366);

    public StoragePanel(ItemStorageManager storage) : base("Storage panel")
    {
        var slots = new Element("Slots") { Along = Side.Top, Components = { new Grid { Cell = new(110, 110), Spacing = new(12, 12), FitHeight = true } } };
        var scroll = new ScrollView { Content = slots };
        PopUp = new ItemStoragePopup { ProgressionGrid = slots };
        Size = open;
        Tags.Add("Storage");
        Surface.Corner = 38;
        Components.Add(new Mask());
        Components.Add(PopUp);
        Components.Add(new BackKey(storage.HideStorageView));
        Components.Add(new PolygonCollider { Points = [new(-open.X / 2, 0), new(open.X / 2, 0), new(open.X / 2, open.Y), new(-open.X / 2, open.Y)], Rests = true });
        Children.Add(new Element("Content")
        {
            Along = Side.Top, Size = new(0, open.Y),
            Children =
            {
                new Element("Title") { Along = Side.Top, Size = new(-72, 54), Offset = new(0, -22), Components = { new Label("Storage") { Style = TextStyles.Panel, Color = Palette.Text } } },
                new RoundButton("icons/close", "Close storage") { At = Side.TopRight, Offset = new(-20, -14), Radius = 36, Clicked = { storage.HideStorageView }, Sound = "" },
                new Element("Window") { Margin = new(26, 94, 26, 28), Components = { new Mask(), scroll, new ScrollSnap(scroll, ScrollViewType.STORAGE) }, Children = { slots } },
            },
        });
    }

    public ItemStoragePopup PopUp { get; }
}
