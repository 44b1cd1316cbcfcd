namespace Nimbara.Game.Tests.Widgets;

public sealed class TextLinkTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly MarkdownAdapter text = new() { Source = "[Terms](https://a.example/terms) and [shop](shop), but not [this](file:///etc/passwd)" };
    private readonly TextLinkHelper links = new();
    private readonly LinkBehaviour behaviour = new();
    private readonly List<string> told = [];

    public TextLinkTests()
    {
        Scenes.Spawn(new Element("Stage")
        {
            Components = { new Canvas() },
            Children = { new Element("Text") { Size = new(900, 300), Components = { new Label(), text, links, behaviour } } },
        });
        links.OnLinkHovered += id => told.Add($"over {id}");
        links.OnLinkHoverEnded += () => told.Add("left");
        links.OnLinkClicked += id => told.Add($"clicked {id}");
        text.RenderText();
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void OnlyWebAddressesLeaveTheGame()
    {
        behaviour.SetCustomLink("shop", () => told.Add("the shop opens"));
        player.Tap(MiddleOf("Terms"));
        player.Tap(MiddleOf("shop"));
        player.Tap(MiddleOf("this"));
        player.Tap(MiddleOf("and"));
        Assert.Equal(["https://a.example/terms"], player.OpenedAddresses);
        Assert.Contains("the shop opens", told);
        Assert.Contains(player.LogLines, line => line is { Level: LogLevel.Warning } && line.Text.Contains("file:///etc/passwd"));
        Assert.Equal(3, told.Count(line => line.StartsWith("clicked", StringComparison.Ordinal)));
    }

    [Fact]
    public void HoveringIsToldOnceAndTheLinkThatWasPressedCounts()
    {
        player.MoveTo(MiddleOf("shop"));
        player.Frame(3);
        player.MoveTo(Vector2.Zero);
        Assert.Equal(["over shop", "left"], told);

        told.Clear();
        player.MoveTo(MiddleOf("Terms"));
        player.Press(MiddleOf("Terms"));
        player.MoveTo(MiddleOf("and"));
        player.Release();
        Assert.Equal(["over https://a.example/terms", "clicked https://a.example/terms"], told);
    }

    private Vector2 MiddleOf(string word)
    {
        var label = text.TextComponent;
        var place = label.PlacesOf(label.PlainText.IndexOf(word, StringComparison.Ordinal), word.Length)[0].Center;
        return new Vector2(540, 1170) + place;
    }
}
