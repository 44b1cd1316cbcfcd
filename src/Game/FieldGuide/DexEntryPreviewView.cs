namespace Nimbara.UI.Dex;

/// <summary>A creature in the list, with its research, the rewards of the next level, and its pages.</summary>
public sealed class DexEntryPreviewView : Element
{
    private readonly Button showEntryButton = new();

    public DexEntryPreviewView() : base("Preview")
    {
        Components.Add(new Shape { Corner = 30, Fill = Color.White.At(0), TakesTouches = true });
        Components.Add(showEntryButton);
        Components.Add(new Column { Stretch = true, FitHeight = true });
    }

    /// <summary>The entry that it shows.</summary>
    public DexEntry? DexEntryData { get; private set; }

    public void SetEntry(DexEntry entry)
    {
        DexEntryData = entry;
        Name = entry.EntryName;
        showEntryButton.Interactable = !entry.IsLocked;
        showEntryButton.Clicked.Add(() => EventManager.TriggerEvent(new DexSetEntryAsSeenEvent(entry.EntryKey)));
        Children.Add(entry switch
        {
            { IsLocked: true } => Unknown(entry),
            { HasProgress: false } => Anomaly(entry),
            _ => Known(entry),
        });
    }

    public void SetButtonAction(Action action) => showEntryButton.Clicked.Add(action);

    /// <summary>A creature that the player has met.</summary>
    private static Card Known(DexEntry entry)
    {
        var claims = entry.HasLevelUpToClaim;
        var bar = new ProgressBar();
        var count = new Label { Style = TextStyles.Label, Color = Palette.Text2, Align = Side.Right };
        var header = new DexEntryHeaderView(84, bar, new ProgressionBarView { FillBar = bar, ProgressionText = count });
        header.ShowProgress(entry);
        header.Setup(entry.CreatureType);
        header.Active = !entry.IsAtMaxLevel;
        var countWidth = claims ? 0 : entry.IsAtMaxLevel ? 190 : 120;
        var card = Lay(entry, 268, 10,
            Title(entry),
            new Element("Progress")
            {
                Size = new(0, 44),
                Children =
                {
                    new Element("Bar") { AnchorMin = Side.Left, AnchorMax = Side.Right, Pivot = Side.Left, Size = new(-countWidth, 24), Components = { bar } },
                    new Element("Count") { At = Side.Right, Size = new(countWidth, 40), Components = { count } },
                },
            },
            header, Pages(entry));
        card.IsReady = claims;
        if (claims)
            card.Children.Add(new Badge(1));
        return card;
    }

    /// <summary>A creature that was seen, but not met.</summary>
    private static Card Anomaly(DexEntry entry) => Lay(entry, 168, -24, Title(entry), Pages(entry));

    /// <summary>A creature that the player has not seen.</summary>
    private static Element Unknown(DexEntry entry) => new("Unknown")
    {
        Size = new(0, 148), Components = { new Shape { Corner = 30, Fill = Color.Hex("E6ECED") } },
        Children =
        {
            new Element("Lock") { At = Side.Left, Size = new(64), Offset = new(56, 0), Components = { new Picture("icons/lock") { Color = Palette.TextOff } } },
            new Element("Text") { Margin = new(164, 0, 28, 0), Components = { new Label(entry.EntryName) { Style = TextStyles.Item, Color = Palette.TextOff } } },
        },
    };

    private static Card Lay(DexEntry entry, float picture, float margin, params ReadOnlySpan<Element> words)
    {
        var text = new Element("Words") { Margin = new(picture + 48, 22, 28, 22), Components = { new Column { Spacing = 17, Stretch = true, Align = Side.Left } } };
        foreach (var line in words)
            text.Children.Add(line);
        return new Card
        {
            Size = new(0, picture + 40),
            Children =
            {
                new Element("Well")
                {
                    At = Side.Left, Size = new(picture), Offset = new(20, 0),
                    Components = { new Shape { Corner = 24, Fill = Fill.TopDown(Color.Hex("7DB9B4"), Color.Hex("FFE3BF")) }, new Mask() },
                    Children = { new EntryPicture(entry.EntryImage, entry.HasProfilePhoto, margin) },
                },
                text,
            },
        };
    }

    private static Element Title(DexEntry entry) => new("Title")
    {
        Size = new(0, 52),
        Children =
        {
            new Element("Name")
            {
                Margin = new(0, 0, entry.EntryLevelText.Length > 0 ? 150 : 0, 0),
                Components = { new Label(entry.EntryName) { Style = TextStyles.Panel with { Size = 42 }, Color = Palette.Text, Fit = LabelFit.Shrink } },
            },
            new Element("Level")
            {
                At = Side.Right, Size = new(150, 52),
                Components = { new Label(entry.EntryLevelText) { Style = TextStyles.Label with { Weight = Weight.Medium }, Color = Palette.Text2, Align = Side.Right } },
            },
        },
    };

    private static Element Pages(DexEntry entry)
    {
        var row = new Element("Pages") { Components = { new Row { Spacing = 12, FitHeight = true, Align = Side.Left } } };
        foreach (var page in entry.Pages)
            row.Children.Add(new DexPreviewPageButton(page.IsLocked));
        return row;
    }
}
