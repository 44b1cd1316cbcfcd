namespace Nimbara.Maps.POI;

/// <summary>
/// A place on the map. The map stays alive behind it, so it keeps to the lower part of the screen and needs no backdrop.
/// </summary>
public sealed class LocationTemplate : PopupFrame
{
    public LocationTemplate()
    {
        var title = new Label { Style = TextStyles.Panel, Color = Palette.Text, Fit = LabelFit.Shrink };
        var (ground, sign) = (new Shape { Form = ShapeForm.Hexagon, Corner = 8 }, new Picture());
        // Beside the title: above the corner stands the camera's button.
        var close = new RoundButton("icons/close", "Close") { At = Side.Right, Radius = 44, Sound = "" };
        var content = new Element("Content") { Components = { new Column { Spacing = 28, Stretch = true, FitHeight = true } } };
        Components.Add(new TetherLocationView { MissionTitle = title, KindGround = ground, KindSign = sign, Content = content });
        var card = new Panel("Location")
        {
            At = Side.Bottom, Size = new(1016, 0), Offset = new(0, 52), Components = { new Column { Padding = new(32, 28, 32, 36), Spacing = 28, Stretch = true, FitHeight = true } },
            Children =
            {
                new Element("Head")
                {
                    Size = new(0, 100),
                    Children =
                    {
                        new Element("Kind") { At = Side.Left, Size = new(100), Components = { ground }, Children = { new Element { Margin = 22, Components = { sign } } } },
                        new Element("Title") { Margin = new(124, 0, 112, 0), Components = { title } },
                        close,
                    },
                },
                content,
            },
        };
        Show(card, title, close);
    }
}
