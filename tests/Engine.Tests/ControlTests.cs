namespace Nimbara.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new("stage") { Components = { new Canvas() } };
    private readonly List<string> told = [];

    public ControlTests() => Scenes.Spawn(stage);

    public void Dispose() => player.Dispose();

    [Fact]
    public void AButtonFollowsThePointerAndItsGroups()
    {
        var button = new Button { Clicked = { () => told.Add("clicked") } };
        button.StateChanged += state => told.Add(state.ToString());
        var group = new Group();
        stage.Children.Add(new Element { Size = new(400, 400), Components = { group }, Children = { new Element("button") { Margin = 0, Components = { new Shape(), button } } } });
        player.Tap("button");
        Assert.Equal(["Hover", "Pressed", "Hover", "clicked"], told);

        told.Clear();
        group.Interactable = false;
        player.Tap("button");
        group.Enabled = false;
        player.Tap("button");
        Assert.Equal(["Off", "Hover", "Pressed", "Hover", "clicked"], told);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AButtonThatWasAwayKnowsThePointerThatRestsOnIt(int frames)
    {
        var button = new Button();
        var element = stage.AddChild(new Element("button") { Size = new(200, 100), Components = { button } });
        player.Tap("button");
        element.Active = false;
        Assert.Equal(ControlState.Normal, button.State);
        player.Frame(frames);
        element.Active = true;
        player.Frame();
        Assert.Equal(ControlState.Hover, button.State);
    }

    [Fact]
    public void ValuesCanBeSetQuietly()
    {
        var (toggle, slider) = (new Toggle(), new Slider { Value = 30, Max = 50, WholeNumbers = true });
        toggle.Changed += isOn => told.Add($"toggle {isOn}");
        slider.Changed += value => told.Add($"slider {value}");
        stage.Children.Add(new Element("toggle") { Size = new(200, 100), Components = { toggle } });
        toggle.SetQuietly(true);
        slider.SetQuietly(7);
        Assert.Empty(told);

        toggle.IsOn = true;
        slider.Value = 99.7f;
        player.Tap("toggle");
        Assert.Equal(["slider 50", "toggle False"], told);
    }

    [Fact]
    public void ASliderFollowsTheFingerAlongItsTrack()
    {
        var knob = new Element { At = Side.Left, Size = new(40, 40) };
        var slider = new Slider { Min = 10, Max = 20, Knob = knob };
        stage.Children.Add(new Element("slider") { Size = new(400, 96), Components = { slider }, Children = { knob } });
        var left = Canvas.Reference / 2 - new Vector2(200, 0);
        player.Press(left + new Vector2(100, 0));
        Assert.Equal(12.5f, slider.Value, 0.01f);
        player.MoveTo(left + new Vector2(900, 500));
        Assert.Equal(20, slider.Value);
        Assert.Equal(new Vector2(1, 0.5f), knob.AnchorMin);
    }

    [Fact]
    public void ADropDownOpensAListAboveEverything()
    {
        var dropDown = new DropDown { Options = { "Dawn", "Day", "Dusk" }, Label = new Label() };
        stage.Children.Add(new Element("time") { Size = new(300, 96), Components = { new Shape(), dropDown, dropDown.Label } });
        Scenes.Spawn(new Element { Components = { new Canvas { Order = 900 } } });
        player.Tap("time");
        Assert.True(player.Sees("Dusk"));
        player.Tap("Dusk");
        Assert.Equal((2, "Dusk", false), (dropDown.Value, dropDown.Label.Text, dropDown.IsOpen));

        player.Tap("time");
        player.Tap(new Vector2(50, 50));
        Assert.Equal((2, false), (dropDown.Value, dropDown.IsOpen));
    }
}
