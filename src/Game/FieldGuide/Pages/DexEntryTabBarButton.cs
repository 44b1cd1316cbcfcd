using System.Globalization;

namespace Nimbara.UI.Dex;

/// <summary>A tab below the sheet that opens a page.</summary>
public sealed class DexEntryTabBarButton : Element
{
    private readonly Shape ground = new() { Corner = 26, TakesTouches = true };
    private readonly Element groundPlace;
    private readonly Element signPlace;
    private readonly Picture icon = new("icons/lock");
    private readonly Label number = new() { Style = TextStyles.Panel, Align = Side.Center };
    private readonly Element iconPlace;
    private bool isSelected;

    /// <param name="index">The number of the page, from 0. The first one has a book as its icon.</param>
    public DexEntryTabBarButton(int index) : base(string.Create(CultureInfo.InvariantCulture, $"Page {index + 1}"))
    {
        Index = index;
        Grow = 1;
        number.Text = index.ToString(CultureInfo.InvariantCulture);
        iconPlace = new Element("Icon") { Components = { icon } };
        groundPlace = new Element("Ground") { Components = { ground } };
        signPlace = new Element("Sign") { Children = { iconPlace, new Element("Number") { Margin = 0, Components = { number } } } };
        Components.Add(Button);
        Children.Add([groundPlace, signPlace]);
    }

    public int Index { get; }

    public Button Button { get; } = new();

    public bool IsLocked { get; private set; }

    public void SetLocked(bool locked)
    {
        IsLocked = locked;
        icon.Key = locked ? "icons/lock" : "icons/journal";
        iconPlace.Size = new Vector2(locked ? 46 : 54);
        iconPlace.Active = locked || Index == 0;
        number.Owner.Active = !iconPlace.Active;
        Paint();
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        Paint();
    }

    private void Paint()
    {
        var (face, ink) = isSelected ? (Palette.Yellow, Palette.Text) : IsLocked ? (Palette.Off, Palette.TextOff) : (Palette.Teal, Color.White);
        ground.Fill = face;
        icon.Color = number.Color = ink;
        groundPlace.Margin = new Edges(0, -40, 0, isSelected ? 0 : 14);
        signPlace.Margin = new Edges(0, 0, 0, isSelected ? 4 : 18);
    }
}
