namespace Nimbara.Game.Tests.Widgets;

public sealed class ButtonTests : IDisposable
{
    private static readonly Vector2 middle = new(540, 1170);

    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new() { Components = { new Canvas() } };
    private readonly List<string> told = [];

    public ButtonTests()
    {
        EventManager.ClearAllEvents();
        Scenes.Spawn(stage);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void AScanTakesTheWholeHold()
    {
        var (text, ring) = (new Label(), new ProgressRing());
        var scan = Place(new HoldButton
        {
            ProgressText = text, ProgressBar = ring,
            OnScanStarted = { () => told.Add("started") }, OnScanStopped = { () => told.Add("stopped") }, OnScanComplete = { () => told.Add("complete") },
        });
        player.Press(middle);
        player.Pass(3);
        Assert.Equal("Scanning", text.Text);
        Assert.Equal(0.6f, ring.Value, 0.01f);
        player.Release();
        Assert.Equal(("SCAN", 0), (text.Text, ring.Value));

        player.Press(middle);
        player.Pass(5.1);
        Assert.Equal(("DONE", 1), (text.Text, ring.Value));
        player.Release();
        player.Tap(middle);
        Assert.Equal("DONE", text.Text);
        Assert.False(scan.Interactable);
        Assert.Equal(["started", "stopped", "started", "complete"], told);
    }

    [Fact]
    public void AScanMayGoOnWhereItWasAndBeReadyAgain()
    {
        var text = new Label();
        var scan = Place(new HoldButton
        {
            ProgressText = text, HoldDuration = 1, CanResetAfterStopHolding = false, CanResetAfterComplete = true, UsePercentageWhileFilling = true,
        });
        player.Press(middle);
        player.Pass(0.6);
        player.Release();
        Assert.Matches("^(59|60|61)%$", text.Text);
        player.Press(middle);
        player.Pass(0.5);
        Assert.Equal(("DONE", 0), (text.Text, scan.CurrentFilledValue));
        player.Release();
        Assert.Equal("DONE", text.Text);
        player.Press(middle);
        Assert.EndsWith("%", text.Text);
    }

    [Fact]
    public void OnlyLongPressesFlipTheSwitch()
    {
        var button = Place(new HoldableButton { MinTriggerTime = 0.5f });
        button.OnHoldToggle += on => told.Add($"{on}");
        button.OnFinishedHolding += seconds => told.Add($"{seconds:0}");
        player.Tap(middle);
        for (var i = 0; i < 2; i++)
        {
            player.Press(middle);
            player.Pass(1);
            player.Release();
        }

        Assert.Equal(["True", "1", "False", "1"], told);
    }

    [Fact]
    public void AButtonThatCannotBeUsedIsGreyAndStillHearsClicks()
    {
        var (button, picture) = (new Button { Clicked = { () => told.Add("clicked") } }, new Shape { Color = new Color(1, 0.5f, 0.2f, 0.9f) });
        var plus = new ButtonPlus(button)
        {
            ChildGraphicToDarken = { picture }, DarkenFactor = 51,
            DeactivatedClick = { () => told.Add("not now") }, ButtonPush = { () => told.Add("pushed") },
        };
        var element = new Element { Size = new(100), Components = { button, plus }, Children = { new Element { Components = { picture } } } };
        plus.Interactable = false;
        Assert.Equal(new Vector4(0.8f, 0.3f, 0, 1), picture.Color);
        stage.AddChild(element);
        element.Active = false;
        element.Active = true;
        player.Tap(middle);
        plus.Interactable = true;
        Assert.Equal(new Vector4(1, 0.5f, 0.2f, 0.9f), picture.Color);
        player.Tap(middle);
        Assert.Equal(["not now", "pushed", "clicked"], told);
    }

    [Fact]
    public void TheGameSwitchesItsOwnButtonsAndTheirIconsFollow()
    {
        var icons = Enumerable.Range(0, 3).Select(i => Sprite.Empty(new Vector2(i + 1))).ToArray();
        var (button, icon) = (new Button(), new Picture());
        var sync = new ButtonIconSync(button, icon) { IconDefault = icons[0], IconSelected = icons[1], IconDisabled = icons[2], DraggableTag = "Item" };
        stage.AddChild(new Element { Components = { button, new ToggleButton(button, ButtonType.JOURNAL), new CircleCollider(), icon, sync } });
        player.Frame();
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.TETHER, false));
        Assert.Same(icons[0], icon.Sprite);
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.JOURNAL, false));
        Assert.Equal((false, icons[2]), (button.Interactable, icon.Sprite));
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.JOURNAL, true));

        var item = stage.AddChild(new Element { Tags = { "Item" }, Offset = new(300, 0), Components = { new CircleCollider() } });
        player.Frame();
        item.Offset = Vector2.Zero;
        player.Frame();
        Assert.Same(icons[1], icon.Sprite);
        item.Offset = new(300, 0);
        player.Frame();
        Assert.Same(icons[0], icon.Sprite);
    }

    [Fact]
    public void OneTabIsChosenAndTheFirstOneEachTimeThatTheyAreShown()
    {
        var marks = new[] { new SceneObject(), new SceneObject() };
        var tabs = marks.Select((mark, i) => new TabButton { SelectedBackground = mark, TabSelected = { () => told.Add($"tab {i}") } }).ToArray();
        var group = stage.AddChild(new Element
        {
            Components = { new TabGroup(tabs) },
            Children =
            {
                tabs.Select((tab, i) => new Element($"Tab {i}")
                {
                    Size = new(100), Offset = new(i * 200, 0), Components = { new Shape { TakesTouches = true }, tab }, Children = { marks[i] },
                }),
            },
        });
        player.Tap("Tab 1");
        Assert.Equal([false, true], marks.Select(mark => mark.Active));
        group.Active = false;
        group.Active = true;
        Assert.Equal([true, false], marks.Select(mark => mark.Active));
        Assert.Equal(["tab 0", "tab 1", "tab 0"], told);
    }

    private T Place<T>(T component) where T : Component
    {
        stage.AddChild(new Element { Size = new(200), Components = { new Shape { TakesTouches = true }, component } });
        player.Frame();
        return component;
    }
}
