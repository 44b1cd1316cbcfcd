namespace Nimbara.Engine.Tests;

public sealed class TextFieldTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];
    private readonly Label label = new() { Wraps = false };
    private readonly Label placeholder = new("Your name");
    private readonly TextField field;

    public TextFieldTests()
    {
        field = new TextField { Label = label, Placeholder = placeholder };
        field.EditEnded += text => told.Add($"ended {text}");
        field.Submitted += text => told.Add($"submitted {text}");
        Scenes.Spawn(new Element
        {
            Components = { new Canvas() },
            Children =
            {
                new Element("field") { Size = new(600, 112), Components = { new Shape(), field }, Children = { new Element { Margin = new Edges(28, 0), Components = { label } }, new Element { Margin = new Edges(28, 0), Components = { placeholder } } } },
                new Element("accept") { Size = new(200, 100), Offset = new(0, -300), Components = { new Shape(), new Button { Clicked = { () => told.Add("accepted") } } } },
            },
        });
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhatIsTypedStandsAsItIsAndOneClickElsewhereEndsTheEdit()
    {
        Assert.True(player.Sees("Your name"));
        player.Tap("field");
        player.Type("<b>Sal</b>\n");
        Assert.Equal("<b>Sal</b>", field.Text);
        Assert.Equal("<b>Sal</b>", label.PlainText);
        Assert.False(player.Sees("Your name"));
        player.Tap("accept");
        Assert.Equal(["ended <b>Sal</b>", "accepted"], told);
        player.Type("more");
        Assert.Equal("<b>Sal</b>", field.Text);
    }

    [Fact]
    public void EnterSubmitsAndEnds()
    {
        field.Focus();
        player.Type("Rohan");
        player.PressKey(Key.Enter);
        Assert.Equal(["ended Rohan", "submitted Rohan"], told);
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void ALongerTextHasLinesToWalkThrough()
    {
        (field.HasLines, label.Wraps) = (true, true);
        field.Focus();
        player.Type("Whale");
        player.PressKey(Key.Enter);
        player.Type("Whale");
        player.PressKey(Key.Up);
        player.Type("!");
        player.PressKey(Key.Down);
        player.Type("?");
        Assert.Equal("Whale!\nWhale?", field.Text);
        Assert.True(field.IsFocused);
        Assert.Empty(told);
    }

    [Fact]
    public void WhatIsWrittenStaysInItsPlaceWhileMoreIsTyped()
    {
        (field.HasLines, label.Wraps, label.Align) = (true, true, Side.TopLeft);
        field.Focus();
        player.Type("The whale over the harbour ");
        var place = label.CaretAt(19);
        player.Type("sleeps");
        Assert.Equal(place, label.CaretAt(19));
        Assert.True(label.CaretAt(field.Text.Length).Top <= place.Bottom);
    }

    [Fact]
    public void NothingCanBeTypedIntoWhatIsSwitchedOff()
    {
        field.Focus();
        player.Type("Sal");
        field.Interactable = false;
        player.Type("ly");
        player.PressKey(Key.Enter);
        Assert.Equal("Sal", field.Text);
        Assert.Empty(told);
    }

    [Fact]
    public void KeysMoveSelectAndCarry()
    {
        field.Text = "storm lantern, lit";
        field.Focus();
        player.PressKey(Key.Left, Key.Command);
        player.PressKey(Key.Left, Key.Command, Key.Shift);
        player.PressKey(Key.X, Key.Command);
        Assert.Equal("storm lit", field.Text);
        player.PressKey(Key.Home);
        player.PressKey(Key.V, Key.Command);
        Assert.Equal("lantern, storm lit", field.Text);
        player.PressKey(Key.Delete, Key.Command);
        player.PressKey(Key.Backspace);
        player.PressKey(Key.A, Key.Command);
        player.Type("x");
        Assert.Equal("x", field.Text);
    }

    [Fact]
    public void TheLimitNeverCutsALetterInTwo()
    {
        field.Limit = 6;
        field.Focus();
        player.Type("Zoë 🎉🎉");
        Assert.Equal("Zoë 🎉", field.Text);
        player.PressKey(Key.Backspace);
        Assert.Equal("Zoë ", field.Text);
    }

    [Fact]
    public void TheMouseSelects()
    {
        field.Text = "Boots for Sal";
        player.Frame();
        var start = Canvas.Reference / 2 - new Vector2(272, 0);
        var word = label.Measure().X * 5 / 13;
        player.Drag(start, start + new Vector2(word, 0));
        player.Type("Wellies");
        Assert.StartsWith("Wellies", field.Text);
        Assert.EndsWith("for Sal", field.Text);
    }

    [Fact]
    public void ALongTextMovesAlongWithItsCaret()
    {
        field.Focus();
        player.Type(string.Concat(Enumerable.Repeat("weather ", 20)));
        Assert.InRange(label.CaretAt(field.Text.Length).Left + label.Element.Offset.X, 200, 273);
        player.PressKey(Key.Home);
        Assert.Equal(0, label.Element.Offset.X, 0.01f);
    }
}
