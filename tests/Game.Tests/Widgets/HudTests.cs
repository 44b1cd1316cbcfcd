namespace Nimbara.Game.Tests.Widgets;

public sealed class HudTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new() { Components = { new Canvas() } };

    public HudTests()
    {
        EventManager.ClearAllEvents();
        Scenes.Spawn(stage);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void BarsAreHiddenAndSwitchedOffEachForItself()
    {
        var bars = Enumerable.Range(0, 3).Select(_ => new Element { Components = { new Group() } }).ToArray();
        stage.Add(new NavVisibility { TopBar = bars[0], BottomBar = bars[1], ExtraButtons = bars[2] });
        stage.Add(new ToggleUIVisibility(bars[2].Get<Group>()!));
        stage.Children.Add(bars);
        player.Frame();
        EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(false));
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(false));
        Assert.Equal([true, false, true], bars.Select(bar => bar.Active));
        Assert.Equal([false, true, true], bars.Select(bar => bar.Get<Group>()!.Interactable));

        EventManager.TriggerEvent(new CoreHideUIEvent(true));
        Assert.Equal((0, false, false), Look(bars[2]));
        EventManager.TriggerEvent(new CoreHideUIEvent(false));
        Assert.Equal((1, true, true), Look(bars[2]));

        static (float, bool, bool) Look(Element bar) => bar.Get<Group>() is { } group ? (group.Opacity, group.Interactable, group.BlocksTouches) : default;
    }

    [Fact]
    public void WhatIsMissingDoesNotKeepTheRestFromFollowingTheGameMode()
    {
        var (map, compass, board, gone) = (new SceneObject { Active = false }, new SceneObject { Active = false }, new SceneObject(), new SceneObject());
        stage.Children.Add([map, compass, board, gone]);
        stage.Add(new GameModeEnabledUI(
            new GameModeUI(GameMode.MAP) { EnabledObjects = { gone, map } },
            new GameModeUI(GameMode.MERGE) { EnabledObjects = { board } },
            new GameModeUI(GameMode.MAP) { EnabledObjects = { compass }, DisabledObjects = { board } }));
        gone.Destroy();
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        Assert.Equal((true, true, false), (map.Active, compass.Active, board.Active));
        Assert.Equal("GameModeEnabledUI null entry detected in EnabledObjects list", Assert.Single(player.LogLines, line => line.Level == LogLevel.Error).Text);
    }

    [Fact]
    public void AListComesToTheItemThatTheGameAsksFor()
    {
        var items = Enumerable.Range(0, 10).Select(_ => new Element { Size = new(400, 100) }).ToArray();
        var content = new Element { At = Side.TopLeft, Size = new(400, 1000), Components = { new Column() }, Children = { items } };
        var list = new ScrollView { Content = content };
        stage.AddChild(new Element { Size = new(400, 400), Components = { list, new Mask(), new ScrollSnap(list, ScrollViewType.STORAGE) }, Children = { content } });
        list.Position = Vector2.One;
        player.Frame(2);

        EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.SHOP, items[3], true));
        player.Pass(0.5);
        Assert.Equal(0, content.Offset.Y, 0.5f);

        EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.STORAGE, items[3], true));
        player.Pass(0.5);
        Assert.Equal(300, content.Offset.Y, 0.5f);

        EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.STORAGE, items[9], false));
        player.Pass(0.4);
        var before = content.Offset.Y;
        player.Frame(2);
        Assert.InRange(content.Offset.Y, before + 1, 599);
        player.Wheel(new(540, 1170), 1);
        player.Pass(1);
        Assert.InRange(content.Offset.Y, 0, 500);

        EventManager.TriggerEvent(new CoreScrollViewSnapEvent(ScrollViewType.STORAGE, items[9], false));
        player.Pass(2);
        Assert.Equal(600, content.Offset.Y, 0.5f);
    }

    [Fact]
    public void TheStickComesToTheFingerAndPointsAtMostOneFar()
    {
        var knob = new Element();
        var ring = new Element { Size = new(200), Offset = new(10, -40), Children = { knob } };
        var area = stage.AddChild(new Element { Size = new(800), Components = { new Shape { TakesTouches = true } }, Children = { ring } });
        var stick = new VirtualJoystickController { Base = ring, Knob = knob };
        area.Components.Add(stick);
        var told = new List<Vector2>();
        var ended = 0;
        var (hearDrag, hearEnd) = (
            EventManager.SubscribeEventListener<OnVirtualJoystickDragStart>(e => told.Add(e.InputDirection)),
            EventManager.SubscribeEventListener<OnVirtualJoystickDragEnd>(_ => ended++));

        player.Press(new(640, 1270));
        Assert.Equal(new Vector2(100, 100), ring.Offset);
        player.MoveTo(new(690, 1270));
        Assert.Equal(new Vector2(60, 0), knob.Offset);
        player.MoveTo(new(1000, 1630));
        Assert.Equal(1, stick.InputDirection.Length(), 0.001f);
        player.Release();
        Assert.Equal((new Vector2(10, -40), Vector2.Zero, Vector2.Zero), (ring.Offset, knob.Offset, stick.InputDirection));
        Assert.Equal((3, 1), (told.Count, ended));

        stick.Interactable = false;
        player.Press(new(640, 1270));
        player.Release();
        Assert.Equal((3, 1), (told.Count, ended));

        stick.Interactable = true;
        player.Press(new(640, 1270));
        player.MoveTo(new(690, 1270));
        stick.Interactable = false;
        Assert.Equal((Vector2.Zero, Vector2.Zero), (stick.InputDirection, knob.Offset));
        player.MoveTo(new(700, 1270));
        player.Release();
        Assert.Equal((5, 2), (told.Count, ended));
        area.Active = false;
        Assert.Equal(3, ended);
        hearDrag();
        hearEnd();
    }
}
