namespace Nimbara.Game.Tests.Widgets;

public sealed class EffectTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new() { Components = { new Canvas() } };

    public EffectTests() => Scenes.Spawn(stage);

    public void Dispose() => player.Dispose();

    [Fact]
    public void WhatIsHiddenWhileItAppearsIsThereWhenItIsShownAgain()
    {
        var group = new Group();
        var element = stage.AddChild(new Element { Components = { group, new FadeInOnEnable(), new ScaleOnEnable() } });
        player.Pass(0.1);
        Assert.InRange(group.Opacity, 0.1f, 0.9f);
        Assert.InRange(element.LocalScale.X, 0.1f, 0.9f);
        element.Active = false;
        Assert.Equal((1, Vector3.One), (group.Opacity, element.LocalScale));
        element.Active = true;
        Assert.Equal((0, Vector3.Zero), (group.Opacity, element.LocalScale));
    }

    [Fact]
    public void AFlashIsWhiteInTheMiddleAndLeavesNothing()
    {
        var white = new Shape { Color = Color.Clear };
        var flash = new WhiteFlashOnEnable(white) { ManualMode = true };
        stage.AddChild(new Element { Components = { white, flash } });
        player.Pass(0.2);
        Assert.Equal(Color.Clear, white.Color);
        flash.PlayAnimation();
        player.Frame(9);
        Assert.InRange(white.Color.A, 0.95f, 1);
        player.Pass(0.2);
        Assert.Equal(Color.Clear, white.Color);
    }

    [Fact]
    public void AThingCanSwingTumbleAndKeepItsSize()
    {
        var (swinging, tumbling, steady) = (stage.AddChild(new Element()), stage.AddChild(new Element()), stage.AddChild(new Element()));
        stage.AddChild(new Element { Components = { new RandomSmoothZRotation { Speed = MathF.PI / 2, Offset = 1 - (float)Clock.Time, OverrideTransform = swinging } } });
        tumbling.Add(new RandomRotation { RotationSpeed = 100 });
        steady.Add(new FixedScale { fixedScale = 2, target = stage });
        stage.LocalScale = new Vector3(4, 2, 1);
        player.Frame();
        Assert.Equal(45, swinging.LocalAngles.Z, 0.1f);
        Assert.Equal(new Vector3(0.5f, 1, 2), steady.LocalScale);
        player.Pass(2);
        Assert.Equal(-45, swinging.LocalAngles.Z, 0.1f);
        Assert.NotEqual(Quaternion.Identity, tumbling.LocalRotation);
        Assert.Equal(1, tumbling.LocalRotation.Length(), 0.001f);
    }

    [Fact]
    public void ARippleThatIsSwitchedOffRunsToItsEndAndWaits()
    {
        var ring = new Shape();
        var ripple = stage.AddChild(new Element { Components = { ring } }).Add(new UIFadeOutPulseAnimation(ring) { FinalScale = 2 });
        player.Pass(2.5);
        Assert.Equal(1, ring.Color.A);
        ripple.Enabled = false;
        player.Pass(2);
        Assert.Equal(0, ring.Color.A);
        ripple.Enabled = true;
        player.Pass(0.5);
        Assert.Equal(1, ring.Color.A);
    }

    [Fact]
    public void APulseCalmsDownAndGoesOnWhereItWas()
    {
        var star = stage.AddChild(new Element());
        var pulse = new UIPulseEffect(star) { FinalScale = 2 };
        stage.Add(pulse);
        pulse.StopPulseEffect();
        pulse.StartPulseEffect();
        pulse.StartPulseEffect();
        player.Pass(0.5);
        var before = star.LocalScale.X;
        Assert.Equal(1.5f, before, 0.05f);
        pulse.StopPulseEffect();
        player.Pass(0.3);
        Assert.Equal(1, star.LocalScale.X);
        pulse.StartPulseEffect();
        player.Frame(2);
        Assert.Equal(before, star.LocalScale.X, 0.05f);
    }

    [Fact]
    public void ASheenWaitsRunsAcrossAndBeginsAgain()
    {
        var light = new Shape();
        var strip = new Element { Size = new(40, 100), Components = { light } };
        var card = new Element { Size = new(200, 100), Components = { new Mask() }, Children = { strip } };
        var sheen = new SheenAnimation(card, light);
        card.Components.Add(sheen);
        stage.AddChild(card);
        Assert.False(strip.Active);
        sheen.PlaySheen();
        player.Pass(1.5);
        sheen.PlaySheen();
        Assert.Equal(0, strip.LocalPosition.X, 15f);
        Assert.Equal(1, light.Color.A, 0.05f);
        player.Pass(1);
        Assert.Equal((-250, 0.3f), (strip.LocalPosition.X, light.Color.A));
        sheen.PauseSheen();
        Assert.False(strip.Active);
    }

    [Theory]
    [InlineData(100, 530, 0, 490, 0)]
    [InlineData(100, -600, 1200, -490, 1145)]
    [InlineData(100, 100, -200, 100, -200)]
    [InlineData(1200, 70, 0, -60, 0)]
    public void WhatWouldLeaveTheScreenStaysOnIt(float width, float x, float y, float staysX, float staysY)
    {
        var message = stage.AddChild(new Element { Size = new(width, 50), Offset = new(x, y), Components = { new KeepUIElementOnScreen() } });
        player.Frame();
        Assert.Equal(new Vector2(staysX, staysY), message.Offset);
        player.Frame();
        Assert.Equal(new Vector2(staysX, staysY), message.Offset);
    }

    [Fact]
    public void ParticlesEndAsTheyWouldWhenNoNewOnesCome()
    {
        var motes = new UIParticleController { MoveDuration = 1 };
        var tile = stage.AddChild(new Element { Size = new(200, 100), Components = { motes } });
        player.Pass(2);
        var particles = tile.GetInChildren<Particles>()!;
        Assert.True(particles.IsAlive);
        motes.Enabled = false;
        player.Pass(0.5);
        Assert.True(particles.IsAlive);
        player.Pass(0.6);
        Assert.False(particles.IsAlive);
    }

    [Fact]
    public void AFileThatIsNoPictureIsNotReportedAsOne()
    {
        var file = Path.Combine(player.DataFolder, "photo.png");
        Assert.False(CreateTextureByImagePath.CreateTextureByPath(file, out var blank));
        Assert.Equal(new Vector2(500), blank.Size);
        File.WriteAllText(file, "not a picture");
        Assert.False(CreateTextureByImagePath.CreateTextureByPath(file, out blank));
        Assert.Equal(new Vector2(500), blank.Size);
        player.SavePicture(file, 54, 117);
        Assert.True(CreateTextureByImagePath.CreateTextureByPath(file, out var photo));
        Assert.Equal(new Vector2(54, 117), photo.Size);

        var picture = new Picture { Sprite = photo };
        var fitter = new ImageNativeAspectWidthFitterUtil(picture, stage);
        stage.AddChild(new Element { Components = { picture, fitter } });
        fitter.SetNativeSizeAndScaleToFitWidth();
        Assert.Equal(new Vector2(1080, 2340), picture.Element.Size);
    }
}
