namespace Nimbara.Engine.Tests;

public sealed class AssetsTests : IDisposable
{
    private const string Circle = """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><circle cx="20" cy="15" r="9"/></svg>""";

    private readonly HeadlessPlayer player = new();
    private readonly string folder;

    public AssetsTests()
    {
        folder = Path.Combine(player.DataFolder, "authored");
        Write("art/items/lamp_1.svg", Circle);
        Write("art/MergeItems_kite/lamp_1.svg", Circle.Replace("40", "80"));
        Write("documents/terms.md", "Be kind.");
        Write("tools/nut.json", """{ "Name": "Nut", "Place": { "x": 2, "y": 11 }, "Tint": "#FF0000", "Kind": "Small", "Parts": [1, 2] }""");
        Write("tools/bad.json", "{\n  \"Name\": \"Nut\",\n  \"Next\": { \"Name\": \"Bolt\", \"Wieght\": 3 }\n}");
        Assets.AddFolder(folder);
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("lamp_1", 80)]
    [InlineData("items[lamp_1]", 40)]
    [InlineData("MergeItems_kite[lamp_1]", 80)]
    [InlineData("NoSuchFolder[lamp_1]", 80)]
    [InlineData("art/items/lamp_1", 40)]
    public void SpritesAreFoundByNameAndSheet(string key, float width)
    {
        Assert.True(Assets.TryLoad<Sprite>(key, out var sprite));
        Assert.Equal(new Vector2(width, 30), sprite.Size);
    }

    [Fact]
    public void ASpriteCanBeStoredAsAPng()
    {
        Assets.TryLoad<Sprite>("items[lamp_1]", out var sprite);
        File.WriteAllBytes(Path.Combine(folder, "stored.png"), sprite!.ToPng());
        Assets.AddFolder(folder);
        Assert.True(Assets.TryLoad<Sprite>("stored", out var stored));
        Assert.Equal(sprite.Size, stored.Size);
    }

    [Fact]
    public void WhatIsMissingOrBrokenIsSaidOnceAndNotFound()
    {
        Write("art/torn.png", "no picture");
        Assets.AddFolder(folder);

        for (var i = 0; i < 2; i++)
        {
            Assert.False(Assets.TryLoad<Sprite>("ghost", out _));
            Assert.False(Assets.TryLoad<Sprite>("torn", out _));
            Assert.Null(Assets.Build("NoPanel"));
        }

        Assert.Equal([LogLevel.Warning, LogLevel.Warning, LogLevel.Warning], player.LogLines.Select(line => line.Level));
        Assert.Contains("\"ghost\"", player.LogLines[0].Text);
        Assert.Contains("\"torn\"", player.LogLines[1].Text);
    }

    [Fact]
    public void AFolderThatIsNotThereCostsNothingElse()
    {
        Assets.AddFolder(Path.Combine(folder, "downloads"));
        Assert.True(Assets.Has<string>("terms"));
    }

    [Fact]
    public void WhoListensForFailuresReportsThemInPlaceOfTheLog()
    {
        var failed = new List<string>();
        Assets.Failed += (key, reason) => failed.Add($"{key}: {reason?.GetType().Name ?? "unknown"}");
        Assets.TryLoad<Sprite>("ghost", out _);
        Assets.TryLoad<Tool>("bad", out _);
        Assert.Equal(["ghost: unknown", "bad: DefinitionException"], failed);
        Assert.Empty(player.LogLines);
    }

    [Fact]
    public async Task AnAwaitedLoadEndsInALaterFrameAndABlockingOneDoesNotNeedThatFrame()
    {
        var task = Assets.LoadAsync<string>("terms");
        Assert.True(Assets.TryLoad<string>("documents/terms", out var text));
        Assert.False(task.IsCompleted);
        player.Frame();
        Assert.True(task.IsCompleted);
        Assert.Equal(text, await task);
    }

    [Fact]
    public void LabelsCoverTemplatesAndFolders()
    {
        Assets.AddTemplate("HammerPanel", () => new SceneObject("hammer"), "tools");
        Assert.Equal(["HammerPanel", "tools/bad", "tools/nut"], Assets.KeysWithLabel("tools"));
        Assert.Equal("hammer", Assets.Build("HammerPanel")?.Name);
    }

    [Fact]
    public void DefinitionsReadFieldsPairsColoursAndEnumerations()
    {
        var nut = Definitions.Read<Tool>("nut");
        Assert.Equal(("Nut", new Vector2(2, 11), new Color(1, 0, 0), ToolKind.Small), (nut.Name, nut.Place, nut.Tint, nut.Kind));
        Assert.Equal([1, 2], nut.Parts);
    }

    [Theory]
    [InlineData("""{ "Name": "Nut", "Next": { "Name": "Bolt", "Wieght": 3 } }""", "Next.Wieght")]
    [InlineData("""{ "Name": "Nut", "Place": { "x": 2 } }""", "Place")]
    [InlineData("""{ "Name": "Nut", "Kind": 1 }""", "Kind")]
    [InlineData("""{ "Name": "Nut", "Kind": "Tiny" }""", "Kind")]
    [InlineData("""{ "Name": "Nut", "Tint": "red" }""", "Tint")]
    [InlineData("""{ "Name": null }""", "Name")]
    [InlineData("""{ "Name": "Nut" """, "line 1")]
    public void AMistakeInADefinitionNamesFileAndField(string json, string place)
    {
        var error = Assert.Throws<DefinitionException>(() => Definitions.Parse<Tool>(json, "tools/nut.json"));
        Assert.Contains("tools/nut.json", error.Message);
        Assert.Contains(place, error.Message);
        TestContext.Current.TestOutputHelper?.WriteLine(error.Message);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public enum ToolKind
    {
        Large,
        Small,
    }

    public sealed class Tool
    {
        public required string Name;
        public Vector2 Place;
        public ToolKind Kind { get; set; }
        public Color Tint { get; set; }
        public List<int> Parts { get; } = [];
        public Tool? Next { get; set; }
    }
}
