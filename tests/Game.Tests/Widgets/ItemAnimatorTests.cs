using static Nimbara.Animation.AnimationProfile;

namespace Nimbara.Game.Tests.Widgets;

public sealed class ItemAnimatorTests : IDisposable
{
    private static readonly Curve flat = Curve.Through((0, 1), (1, 1));
    private static readonly Curve line = new(new(0, 0, OutTangent: 1), new(1, 1, InTangent: 1));

    private readonly HeadlessPlayer player = new();
    private readonly Element stage = new() { Components = { new Canvas() } };
    private int ended;

    public ItemAnimatorTests() => Scenes.Spawn(stage);

    public void Dispose() => player.Dispose();

    [Fact]
    public void EveryAuthoredGroupMovesEachThingOnceAndLeavesTheItemAtRest()
    {
        Assert.All(ItemAnimations.All, group => Assert.True(group.ValidateProfiles(), group.GroupName));
        Assert.Equal(ItemAnimations.All.Count, ItemAnimations.All.Select(group => group.GroupName).Distinct().Count());
        var animator = Place([.. ItemAnimations.All]);
        foreach (var group in ItemAnimations.All.Except([ItemAnimations.MergeFound]))
        {
            animator.Owner.LocalPosition = new Vector3(60, 30, 0);
            animator.Play(group.GroupName, animator.Owner.LocalPosition, Vector3.Zero);
            player.Until(() => !animator.IsPlaying, seconds: 1);
            Assert.Equal(Vector3.One, animator.Owner.LocalScale);
            Assert.True(group.Profiles[0].TransformAspect != TransformAttribute.Position || animator.Owner.LocalPosition.Length() < 0.01f, group.GroupName);
        }
    }

    [Fact]
    public void ATimedGroupEndsWithItsCurvesAtTheirEnd()
    {
        var animator = Place(new AnimationGroup("turn", Timed(TransformAttribute.Rotation, 0.5f, new Vector3(0, 0, 90)), Timed(TransformAttribute.Alpha, 0.25f)));
        animator.Play("turn");
        player.Frame(29);
        Assert.True(animator.GetPlayingStatus("turn"));
        player.Frame(3);
        Assert.Equal(90, animator.Element.Angle, 0.01f);
        Assert.Equal(1, animator.ItemImage!.Color.A);
        Assert.Equal((false, 1), (animator.IsPlaying, ended));
    }

    [Fact]
    public void AnItemAtAFixedSpeedArrivesAndTheGroupEndsInTheNextFrame()
    {
        var animator = Place(new AnimationGroup("go", Fixed(600)));
        animator.Play("go", Vector3.Zero, new Vector3(100, 0, 0));
        player.Frame(5);
        Assert.Equal(50, animator.Owner.LocalPosition.X, 0.01f);
        player.Frame(5);
        Assert.Equal((100, true), (MathF.Round(animator.Owner.LocalPosition.X, 2), animator.IsPlaying));
        player.Frame();
        Assert.Equal((false, 1), (animator.IsPlaying, ended));
    }

    [Theory]
    [InlineData(30, 40, 600)]
    [InlineData(250, 0, 600)]
    [InlineData(0, 0, 0)]
    public void AnItemBesideOrBeyondItsWayArrivesToo(float x, float y, float speed)
    {
        var animator = Place(new AnimationGroup("go", Fixed(speed)));
        animator.Owner.LocalPosition = new Vector3(x, y, 0);
        animator.Play("go", Vector3.Zero, new Vector3(100, 0, 0));
        player.Until(() => !animator.IsPlaying, seconds: 1);
        Assert.Equal(new Vector3(100, 0, 0), animator.Owner.LocalPosition);
    }

    [Fact]
    public void NothingMovesWithoutAWayOrATime()
    {
        var animator = Place(new AnimationGroup("stay", Fixed(600)), new AnimationGroup("now", Timed(TransformAttribute.Position, 0)));
        animator.Owner.LocalPosition = new Vector3(7, 0, 0);
        animator.Play("stay", new Vector3(7, 0, 0), new Vector3(7, 0, 0));
        player.Frame();
        Assert.Equal((new Vector3(7, 0, 0), false), (animator.Owner.LocalPosition, animator.IsPlaying));
        animator.Play("now", Vector3.Zero, new Vector3(9, 0, 0));
        player.Frame();
        Assert.Equal((new Vector3(9, 0, 0), false), (animator.Owner.LocalPosition, animator.IsPlaying));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AFixedSpeedDecidesOverWhatStandsBeforeIt(bool fixedLast, bool goesOn)
    {
        AnimationProfile[] profiles = [Fixed(600), Timed(TransformAttribute.Alpha, 1)];
        if (fixedLast)
            Array.Reverse(profiles);
        var animator = Place(new AnimationGroup("both", profiles));
        animator.Play("both", Vector3.Zero, Vector3.Zero);
        player.Frame(2);
        Assert.Equal(goesOn, animator.IsPlaying);
    }

    [Fact]
    public void StoppingTellsTheEndOnceNothingPlaysAndTakesBackTheFading()
    {
        var loop = new AnimationProfile { TransformAspect = TransformAttribute.Alpha, Speed = 1, IsLooping = true, AnimateCurve = line };
        var animator = Place(new AnimationGroup("loop", loop), new AnimationGroup("turn", Timed(TransformAttribute.Rotation, 9)));
        animator.Stop("", resetProperties: true);
        animator.Play("loop");
        animator.Play("turn");
        player.Pass(3.5);
        Assert.Equal(0.5f, animator.ItemImage!.Color.A, 0.05f);
        animator.Stop("turn", resetProperties: false);
        Assert.Equal((true, 0), (animator.IsPlaying, ended));
        animator.Stop("", resetProperties: true);
        Assert.Equal((false, 1, 1), (animator.IsPlaying, ended, animator.ItemImage.Color.A));
    }

    [Fact]
    public void AGroupMayShowAnImageOfItsOwnAndTheObjectGoesWhenAllIsOver()
    {
        var glow = new Shape { Enabled = false };
        var animator = Place(new AnimationGroup("glow", Timed(TransformAttribute.Scale, 0.1f, new Vector3(2))) { HideImageOnComplete = true });
        animator.Element.AddChild(new Element { Components = { glow } });
        animator.Play("glow", glow);
        animator.DestroyOnComplete(animator.Owner);
        player.Frame();
        Assert.True(glow.Enabled);
        player.Pass(0.2);
        Assert.Equal((new Vector3(2), false, false), (glow.Owner.LocalScale, animator.ItemImage!.Enabled, animator.Owner.Exists()));
    }

    [Fact]
    public void BeforeItsFirstFrameItPlaysNothing()
    {
        var animator = new ItemAnimator(new AnimationGroup("turn", Timed(TransformAttribute.Rotation, 1)));
        stage.AddChild(new Element { Components = { animator } });
        animator.Play("turn");
        Assert.False(animator.IsPlaying);
        animator.Play("turn", Vector3.Zero, Vector3.One);
        Assert.Contains(player.LogLines, log => log.Text == "There is no group timer by name turn. Not playing animation.");
    }

    [Fact]
    public void ATextFadesByOneCurveAfterAnother()
    {
        var label = new Label("The board is full");
        var rise = new AnimationProfile { TransformAspect = TransformAttribute.Alpha, Speed = 2, AnimateCurve = line };
        var fall = new AnimationProfile { TransformAspect = TransformAttribute.Alpha, Speed = 0.5f, AnimateCurve = new Curve(new(0, 1, OutTangent: -2), new(0.5f, 0, InTangent: -2)) };
        var animator = new TextAnimator(label, new AnimationGroup("FailSpawnEffect", rise, fall)) { OnComplete = () => ended++ };
        stage.AddChild(new Element { Components = { label, animator } });
        animator.Play("FailSpawnEffect");
        player.Pass(0.5);
        Assert.Equal(1, label.Color.A, 0.05f);
        player.Pass(0.5);
        Assert.Equal(0.5f, label.Color.A, 0.05f);
        Assert.Equal(0, ended);
        player.Pass(0.6);
        Assert.Equal((0, 1), (label.Color.A, ended));
    }

    [Fact]
    public void StarsFlyOutInARingAndAreGone()
    {
        var sparkle = new SparkleEffect();
        var owner = stage.AddChild(new Element { Components = { sparkle } });
        sparkle.Activate();
        player.Pass(0.95);
        Assert.Equal(10, owner.Children.Count);
        Assert.All(owner.Children, star => Assert.Equal(100, star.LocalPosition.Length(), 1f));
        Assert.True(owner.Children[0].LocalPosition.X > 99);
        player.Pass(0.1);
        Assert.Equal(0, owner.Children.Count);
    }

    private ItemAnimator Place(params AnimationGroup[] groups)
    {
        var animator = new ItemAnimator(groups);
        animator.OnAnimationComplete += () => ended++;
        stage.AddChild(new Element("Item") { Size = new(128), Components = { new Picture("items/toolbox_1"), animator } });
        player.Frame();
        return animator;
    }

    private static AnimationProfile Timed(TransformAttribute aspect, float seconds, Vector3? start = null) =>
        new() { TransformAspect = aspect, Speed = seconds, AnimateCurve = line, StartTransform = start ?? Vector3.One };

    private static AnimationProfile Fixed(float speed) =>
        new() { TransformAspect = TransformAttribute.Position, Speed = speed, UseFixedSpeed = true, AnimateCurve = flat };
}
