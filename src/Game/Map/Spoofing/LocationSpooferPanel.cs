namespace Trelvane.Maps;

/// <summary>Where developers choose to stand.</summary>
public sealed class LocationSpooferPanel : Panel
{
    public LocationSpooferPanel() : base("Elsewhere")
    {
        var place = new Label { Style = TextStyles.Small, Color = Palette.Text2, Fit = LabelFit.Height };
        var chosen = new Label { Style = TextStyles.Body, Color = Palette.Text };
        var (latitude, longitude) = (new TextBox("Latitude"), new TextBox("Longitude"));
        var places = new DropDown { Label = chosen };
        var jump = new PushButton("Jump") { Size = new(0, 110) };
        View = new LocationSpooferView
        {
            CurrentPosText = place, SelectionDropdown = places, LatInputField = latitude.Field, LongInputField = longitude.Field, JumpButton = jump.Button,
        };
        Size = new Vector2(900, 0);
        Components.Add(new Column { Padding = 36, Spacing = 24, Stretch = true, FitHeight = true });
        Components.Add(View);
        Children.Add(
        [
            new Element("Position") { Components = { place } },
            new Element("Places")
            {
                Size = new(0, 96), Components = { new Shape { Corner = 24, Fill = Palette.Mist, TakesTouches = true }, places },
                Children = { new Element { Margin = new(32, 0), Components = { chosen } } },
            },
            latitude, longitude, jump,
        ]);
    }

    public LocationSpooferView View { get; }
}
