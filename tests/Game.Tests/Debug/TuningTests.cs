namespace Nimbara.Game.Tests.Debug;

public sealed class TuningTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Grading grading = new();
    private readonly Element layer = new() { Components = { new Canvas() }, Children = { new PostProcessPanel { Active = true }, new ColourPanel() } };

    public TuningTests()
    {
        var camera = new Camera();
        Scenes.Spawn(new SceneObject { Components = { camera, new Volume(camera, grading, new Vignette()) } });
        Scenes.Spawn(layer);
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void OpeningThePanelChangesNothingAndItsRowsChangeTheEffect()
    {
        grading.exposure.Value = 5;
        Open();
        Assert.False(grading.Active);
        Assert.Equal((5, 1, Color.White), (grading.exposure.Value, grading.saturation.Value, grading.tint.Value));
        string[] rows = [.. Rows.Select(static row => row.Name)];
        Assert.Equal(["Grading", "     exposure", "     saturation", "     contrast", "     tint", "     inverted", "Vignette"], rows[..7]);

        var exposure = Rows[1].GetInChildren<Slider>()!;
        Assert.Equal((0, 10, 5), (exposure.Min, exposure.Max, exposure.Value));
        exposure.Value = 2;
        Assert.Equal(2, grading.Pass.Material!.GetFloat("exposure"));
        player.Tap("Grading");
        Assert.True(grading.Pass.IsActive);
        Scenes.Get<Volume>()!.Owner.Active = false;
        Assert.False(grading.Pass.IsActive);
    }

    [Fact]
    public void AColourIsKeptOnlyWithOk()
    {
        Open();
        player.Tap("     tint");
        player.Tap("Field");
        player.Frame();
        Assert.NotEqual(Color.White, grading.tint.Value);
        player.Tap("Cancel");
        Assert.Equal(Color.White, grading.tint.Value);

        player.Tap("     tint");
        player.Tap("Hue");
        player.Tap("Field");
        player.Tap("OK");
        var kept = grading.tint.Value;
        Assert.True(kept.R < kept.B, $"{kept} is not bluish.");
        player.Tap("     tint");
        player.Tap("Cancel");
        Assert.Equal(kept, grading.tint.Value);
    }

    [Fact]
    public void AMaterialTwiceInARowIsListedOnce()
    {
        var (first, second) = (new Material(new Shader("uniform float gloss = 50.0; uniform vec4 tint; uniform vec2 way; void main() {}")), new Material(new Shader("uniform float gloss; void main() {}")));
        var thing = Scenes.Spawn(new SceneObject { Components = { new Renderer { Material = first }, new Renderer { Material = first }, new Renderer { Material = second }, new Renderer { Material = first } } });
        var root = new Element();
        var list = new EntityMaterialDebugUI { UIElementRoot = root };
        layer.Children.Add(root);
        layer.Components.Add(list);
        list.Init(thing);
        Assert.Equal(["gloss", "tint", "gloss", "gloss", "tint"], root.Children.Select(static row => row.Name));
        Assert.Equal(100, root.Children[0].GetInChildren<Slider>()!.Max);
        Assert.Equal(50, first.ValueOf(first.Shader.Properties[0]).X);
    }

    private List<SceneObject> Rows => [.. Scenes.Get<PostProcessDebugUI>()!.UIElementRoot.Children];

    private void Open()
    {
        Scenes.Get<PostProcessDebugUI>()!.RefreshPostProcessVolume();
        player.Frame(2);
    }
}
