namespace Nimbara.Game.Tests.Debug;

public sealed class OverlayTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void RatesAreThoseOfTheFramesOfOneWindow()
    {
        var strip = new PerformanceStrip { Active = true };
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { strip, new FrameRate { Active = true } } });
        player.Frame();
        var rate = 1 / Clock.RealDelta;
        Assert.True(player.Sees($"{rate:00.00} fps"));
        player.Until(() => player.Sees($"Avg:{rate:#,##0.00}"), 1.1);
        Assert.True(player.Sees($"Min:{rate:#,##0.00}") && player.Sees($"Max:{rate:#,##0.00}"));
        Assert.Matches(@"Mem: [\d,.]+ / [\d,.]+ Mb", player.Read());
    }

    [Fact]
    public void TheArrowKeysGoRoundTheEffects()
    {
        var label = new Label();
        var viewer = new FxViewer(label);
        Scenes.Spawn(new SceneObject { Components = { viewer }, Children = { new SceneObject("mote"), new SceneObject("spark"), new SceneObject("glow") } });
        player.Frame();
        Assert.Equal("FX id: mote", label.Text);
        player.PressKey(Key.Left);
        Assert.Equal("FX id: glow", label.Text);
        Assert.Equal(-2 * viewer.Spacing, viewer.Owner.LocalPosition.X);
        player.PressKey(Key.Right);
        Assert.Equal("FX id: mote", label.Text);

        var nothing = new FxViewer(label);
        Scenes.Spawn(new SceneObject { Components = { nothing } });
        player.PressKey(Key.Right);
        Assert.Equal(0, nothing.SelectedIndex);
        Assert.DoesNotContain(player.LogLines, static line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void PlacesThatAreMissingAreToldAtOnce()
    {
        var scanned = new CreatureResearchVfxDebug
        {
            FxTemplate = static () => new SceneObject(),
            TargetCollection = new() { Targets = [new() { TargetObjectName = "fin", OffsetVector = Vector3.UnitY }, new() { TargetObjectName = "horn" }, new() { TargetObjectName = "wing" }] },
        };
        var fin = Scenes.Spawn(new SceneObject("fin"));
        Scenes.Spawn(new SceneObject { Components = { scanned } });
        scanned.SpawnFX();
        scanned.SpawnFX();
        player.Frame();
        var effect = Assert.Single(fin.Children);
        Assert.Equal(("researchTargetVfx_fin_1", Vector3.UnitY), (effect.Name, effect.LocalPosition));
        Assert.Contains(player.LogLines, static line => line.Text.EndsWith("The following targets were not found:\n- horn\n- wing", StringComparison.Ordinal));
        scanned.ClearFX();
        player.Frame();
        Assert.Empty(fin.Children);
    }
}
