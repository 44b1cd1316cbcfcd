namespace Nimbara.UI.Dex;

/// <summary>The part below the sheet: the progress to the next level and its rewards, or a button to claim a level.</summary>
public sealed class EntryFoot : Element
{
    private readonly DexEntryHeaderView header;
    private readonly Element levelInfoPanel;
    private readonly Element nextRewards;
    private readonly PushButton claimLevelUpButton = new("Claim") { Margin = new(0, 20), Size = Vector2.Zero, Label = { Style = TextStyles.BigButton }, Icon = "icons/gift" };
    private readonly Label caption = Caption();
    private readonly ProgressBar bar = new();
    private readonly Label count = new() { Style = TextStyles.Panel with { Tabular = true }, Color = Palette.Text, Fit = LabelFit.Height };
    private DexEntry? entry;

    public EntryFoot() : base("Foot")
    {
        header = new DexEntryHeaderView(138, bar, new ProgressionBarView { FillBar = bar, ProgressionText = count });
        levelInfoPanel = new Element("Level")
        {
            Grow = 1, Components = { new Column { Spacing = 14, Stretch = true, FitHeight = true } },
            Children = { new Element("Caption") { Components = { caption } }, new Element("Bar") { Size = new(0, 32), Components = { bar } }, new Element("Count") { Components = { count } } },
        };
        nextRewards = new Element("Rewards")
        {
            Size = new(440, 0), Components = { new Column { Spacing = 14, Stretch = true, FitHeight = true } }, Children = { new Element("Caption") { Components = { Caption("Next rewards") } }, header },
        };
        claimLevelUpButton.Clicked.Add(() => EventManager.TriggerEvent(new DexClaimLevelUpEvent(entry!.EntryKey)));
        Children.Add(
        [
            new Element("Next level") { Margin = 0, Components = { new Row { Spacing = 40, Align = Side.Left } }, Children = { levelInfoPanel, nextRewards } },
            claimLevelUpButton,
        ]);
    }

    public void Show(DexEntry entry)
    {
        this.entry = entry;
        var claims = entry.HasLevelUpToClaim;
        claimLevelUpButton.Active = claims;
        levelInfoPanel.Active = entry.HasProgress && !claims;
        nextRewards.Active = entry.HasProgress && !claims && !entry.IsAtMaxLevel;
        caption.Text = entry.IsAtMaxLevel ? "Fully researched" : "Next level";
        header.ShowProgress(entry);
        header.Setup(entry.CreatureType);
    }

    private static Label Caption(string text = "") => new(text) { Style = TextStyles.Label, Color = Palette.Text2, Fit = LabelFit.Height };
}
