namespace Drennic.Merge;

/// <summary>The merge board with all that stands round it. A longer window gives its room to the board.</summary>
public sealed class MergeScreen : Element
{
    public MergeScreen(ItemStorageManager storage) : base("Merge")
    {
        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.World });
        Components.Add(new GameModeView(GameMode.MERGE));
        var info = new ItemInfoBar { Along = Side.Bottom, Size = new(-64, 150), Offset = new(0, 216) };
        info.Add(new ItemInfoView(info) { ItemStorageManager = storage });
        var drawer = new StoragePanel(storage) { At = Side.Bottom, Offset = new(0, 216) };
        storage.itemStoragePopup = drawer.PopUp;
        Children.Add([new Element("Sky") { Margin = 0, Components = { new BoardSky { RunsOn = true } } }, Board, Tasks, info, Buttons(storage), drawer]);
    }

    /// <summary>The board's place, between the tasks and the info bar.</summary>
    public Element Board { get; } = new("Place of the board") { Margin = new(45, 426, 45, 366) };

    public CompanionWidget CompanionMission { get; } = new() { Offset = new(47, 0) };

    public GiftPlace Gifts { get; } = new() { At = Side.Left, Pivot = Side.Center, Offset = new(262, 0) };

    public TaskBar Tasks { get; } = new() { Along = Side.Top, Size = new(0, 248), Offset = new(0, -178) };

    private Element Buttons(ItemStorageManager storage) => new("Buttons")
    {
        Along = Side.Bottom, Size = new(0, 160), Offset = new(0, 48),
        Children =
        {
            new RoundButton("icons/storage", "Storage", ButtonTone.Ink)
            {
                At = Side.Left, Offset = new(40, 0), Radius = 64, Tags = { "Storage" }, Clicked = { storage.StorageButtonBehaviour },
                Components = { new CircleCollider { Radius = 80, Rests = true } },
            },
            Gifts,
            CompanionMission,
            Map(),
            Version(),
        },
    };

    /// <summary>Each day begins at the board, so it tells of what is ready at the places outside.</summary>
    private static RoundButton Map()
    {
        var ready = new Badge();
        return new RoundButton("icons/map", "Map", ButtonTone.Yellow)
        {
            At = Side.Right, Offset = new(-48, 0), Radius = 74, Clicked = { new GameModeEventTrigger(GameMode.MAP).TriggerEvent },
            Components = { new ShowNotificationBadge(ready, ButtonType.TETHER) }, Children = { ready },
        };
    }

    private static Element Version()
    {
        var text = new Label { Style = TextStyles.Version, Align = Side.Center, Color = Color.Hex("5B3A1ED9") };
        return new Element("Version") { Along = Side.Bottom, Size = new(0, 28), Offset = new(0, -36), Components = { text, new AgencyDeviceVersionUI { VersionText = text } } };
    }
}
