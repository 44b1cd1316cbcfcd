namespace Nimbara.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];
    private float value;

    public void Dispose() => player.Dispose();

    [Fact]
    public void StartValuesAreReadWhenTheTweenStartsAndKeptForRestarts()
    {
        var tween = To(10, 1).Delay(0.5f).Ease(Ease.Linear);
        player.Pass(0.4);
        value = 6;
        player.Pass(0.6);
        Assert.Equal(8, value, 0.1f);
        player.Pass(0.5);
        Assert.Equal(10, value);
        Assert.True(tween.IsOver);

        tween.Restart();
        Assert.Equal(6, value);
        player.Pass(1);
        Assert.Equal(8, value, 0.1f);
    }

    [Fact]
    public void CallbacksComeInOrderAndAtTheirTime()
    {
        To(1, 0.1f).Delay(0.1f).Loop(2)
            .OnStarted(() => Tell("started")).OnPass(() => Tell("pass")).OnCompleted(() => Tell("completed"));
        player.Pass(0.4);
        Assert.Equal(["started 0.10", "pass 0.20", "pass 0.30", "completed 0.30"], told);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.5f, 1f)]
    [InlineData(LoopKind.Yoyo, 0.5f, 0f)]
    [InlineData(LoopKind.Onward, 1.5f, 2f)]
    public void LoopsGoOnInTheirOwnWay(LoopKind kind, float inSecondPass, float atEnd)
    {
        To(1, 1).Ease(Ease.Linear).Loop(2, kind);
        player.Pass(1.5);
        Assert.Equal(inSecondPass, value, 0.02f);
        player.Pass(0.5);
        Assert.Equal(atEnd, value, 1e-5f);
        player.Pass(1);
        Assert.Equal(atEnd, value, 1e-5f);
    }

    [Fact]
    public void ATweenOfADestroyedTargetEndsSilentlyAndCountsAsEnded()
    {
        var target = Scenes.Spawn(new SceneObject("target"));
        var all = new[]
        {
            target.ScaleTo(3, 1).OnCompleted(() => Tell("completed")),
            To(1, 1).Owner(target),
            Tweens.Sequence().Append(target.ScaleTo(2, 1)).Call(() => Tell("called")),
        };
        player.Pass(0.2);
        target.Destroy();
        player.Frame();
        Assert.All(all, tween => Assert.True(tween.IsOver));
        player.Pass(2);
        Assert.Empty(told);
        Assert.Equal(0.36f, value, 0.01f);
    }

    [Fact]
    public void KillingInAnOwnCallbackEndsItThere()
    {
        Tween tween = null!;
        tween = To(1, 1).Loop(2).OnPass(() => { Tell("pass"); tween.Kill(); }).OnCompleted(() => Tell("completed"));
        Sequence sequence = null!;
        sequence = Tweens.Sequence().Call(() => sequence.Kill()).Call(() => Tell("after"));
        sequence.OnCompleted(() => Tell("completed"));
        player.Pass(2);
        Assert.Equal(["pass 1.00"], told);
    }

    [Fact]
    public void ACallbackThatThrowsCostsOnlyItsOwnCall()
    {
        To(1, 0.1f).OnCompleted(() => throw new InvalidOperationException("oops"));
        To(2, 0.2f);
        player.Pass(0.2);
        Assert.Equal(2, value);
        Assert.Single(player.LogLines);
    }

    [Fact]
    public void ATweenWhoseValueCannotBeSetEndsAlone()
    {
        var broken = Tweens.To(() => 0, _ => throw new InvalidOperationException("oops"), 1, 1).Id("both");
        To(1, 1).Loop(0).Id("both");
        Tweens.Complete("both");
        Assert.Equal((true, 1f), (broken.IsOver, value));
        Assert.Single(player.LogLines);
    }

    [Fact]
    public void CompletingEndsFiniteTweensWithTheirCallbacksAndLeavesTheRest()
    {
        To(1, 5).Id("all").Delay(5).OnStarted(() => Tell("started")).OnCompleted(() => { Tell("completed"); To(7, 1).Id("all"); });
        Tweens.Sequence().Interval(3).Call(() => Tell("called")).Id("all");
        var endless = Tweens.To(() => 0, _ => { }, 1, 1).Loop(Tween.Forever, LoopKind.Yoyo).Id("all");
        Tweens.Complete("all");
        Assert.Equal(["started 0.00", "completed 0.00", "called 0.00"], told);
        Assert.Equal(1, value);
        Assert.True(endless.IsPlaying);
        player.Pass(1);
        Assert.Equal(7, value);
    }

    [Fact]
    public void TweensAreControlledByOwnerTargetAndId()
    {
        var target = Scenes.Spawn(new SceneObject());
        var byTarget = target.ScaleTo(2, 1);
        var byId = To(1, 1).Id("glow");
        var byOwner = To(1, 1).Owner(target);

        Tweens.Pause(target);
        Assert.Equal((false, true, false), (byTarget.IsPlaying, byId.IsPlaying, byOwner.IsPlaying));
        Tweens.Play(target);
        Tweens.Kill("glow");
        Assert.Equal((true, true, true), (byTarget.IsPlaying, byId.IsOver, byOwner.IsPlaying));
        Tweens.Kill(target, complete: true);
        Assert.Equal(new Vector3(2), target.LocalScale);
        Assert.True(byOwner.IsOver);
    }

    [Fact]
    public void OnlyRealTimeTweensRunWhileGameTimeStandsStill()
    {
        Clock.Scale = 0;
        var game = To(1, 0.1f);
        var real = Tweens.To(() => 0, _ => { }, 1, 0.1f).RealTime();
        var paused = Tweens.To(() => 0, _ => { }, 1, 0.1f).RealTime();
        paused.Pause();
        player.Pass(0.2);
        Assert.Equal((false, true, false), (game.IsOver, real.IsOver, paused.IsOver));
        paused.Play();
        player.Pass(0.1);
        Assert.True(paused.IsOver);
    }

    [Fact]
    public void ASequencePlacesItsPartsAndLoopsBackToWhereEachBegan()
    {
        var box = Scenes.Spawn(new Element { Offset = new(10, 0) });
        var sequence = Tweens.Sequence()
            .Append(box.OffsetXTo(20, 1).Ease(Ease.Linear))
            .Call(() => Tell("middle"))
            .Append(box.OffsetXTo(0, 1).Ease(Ease.Linear))
            .Join(box.OffsetYTo(5, 0.5f))
            .Loop(Tween.Forever);
        foreach (var (x, y) in new[] { (15f, 0f), (20, 0), (10, 5), (0, 5), (15, 0), (20, 0), (10, 5) })
        {
            player.Pass(0.5);
            Assert.Equal(x, box.Offset.X, 0.4f);
            Assert.Equal(y, box.Offset.Y, 0.1f);
        }

        Assert.Equal(["middle 1.00", "middle 3.00"], told);
        sequence.Loop(2, LoopKind.Yoyo).Restart();
        player.Pass(2.5);
        Assert.Equal(10, box.Offset.X, 0.4f);
        player.Pass(1.5);
        Assert.Equal(new Vector2(10, 0), box.Offset);
        Assert.True(sequence.IsOver);
    }

    [Fact]
    public void APunchSwellsSwingsBackAndEndsWhereItBegan()
    {
        var box = Scenes.Spawn(new Element { LocalScale = new(2) });
        box.PunchScale(new(0.5f), 0.5f);
        var (least, most) = (2f, 2f);
        for (var i = 0; i < 30; i++)
        {
            player.Frame();
            (least, most) = (Math.Min(least, box.LocalScale.X), Math.Max(most, box.LocalScale.X));
        }

        Assert.InRange(most, 2.3f, 2.5f);
        Assert.InRange(least, 1.5f, 1.8f);
        Assert.Equal(2, box.LocalScale.X, 1e-5f);
    }

    [Fact]
    public void EveryEaseRunsFromBeginningToEnd()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), 1e-6f);
            Assert.Equal(1, ease.At(1), 1e-6f);
        }
    }

    [Theory]
    [InlineData(Ease.InQuad, 0.5f, 0.25f)]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.OutSine, 1 / 3f, 0.5f)]
    [InlineData(Ease.InExpo, 0.9f, 0.5f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0876975f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.0996818f)]
    [InlineData(Ease.OutElastic, 0.15f, 1.3535534f)]
    [InlineData(Ease.OutBounce, 1 / 2.75f, 1f)]
    [InlineData(Ease.InBounce, 0.5f, 0.234375f)]
    [InlineData(Ease.Spring, 0.5f, 1.0510f)]
    public void EasesFollowTheirCurve(Ease ease, float t, float expected) => Assert.Equal(expected, ease.At(t), 1e-4f);

    [Theory]
    [InlineData(Ease.Linear, 0, 1)]
    [InlineData(Ease.InQuad, 0.5f, 1)]
    [InlineData(Ease.OutCubic, 0, 3)]
    [InlineData(Ease.InOutSine, 0.5f, MathF.PI / 2)]
    [InlineData(Ease.OutBounce, 0.8f, -0.275f)]
    public void EasesRiseAsSteeplyAsTheySay(Ease ease, float t, float slope) => Assert.Equal(slope, ease.SlopeAt(t), 0.01f);

    [Fact]
    public void ADrawnCurveRunsThroughItsKeys()
    {
        var curve = new Curve(new(0, 1, OutTangent: 2), new(2, 5, InTangent: 2), new(3, 0, float.PositiveInfinity));
        Assert.Equal([1, 1, 3, 5, 5, 0, 0], new[] { -1f, 0, 1, 2, 2.9f, 3, 9 }.Select(curve.At));
        Assert.Equal(3, curve.Duration);
    }

    [Fact]
    public void ACurveThroughPointsTurnsOnlyAtPoints()
    {
        var curve = Curve.Through((0, 1), (0.2f, 0.6f), (0.5f, 1.2f), (0.8f, 1.2f), (1, 1));
        Assert.Equal([1, 0.6f, 1.2f, 1.2f, 1], curve.Keys.Select(key => curve.At(key.Time)));
        var values = Enumerable.Range(0, 101).Select(i => MathF.Round(curve.At(i / 100f), 4)).ToArray();
        Assert.All(values, value => Assert.InRange(value, 0.6f, 1.2f));
        Assert.Equal(3, values.Zip(values[1..], (a, b) => MathF.Sign(b - a)).Where(sign => sign != 0).Aggregate(
            (Turns: 1, Last: -1), (seen, sign) => (seen.Turns + (sign == seen.Last ? 0 : 1), sign)).Turns);
    }

    [Fact]
    public void SteadyTweeningAllocatesNothing()
    {
        var objects = Enumerable.Range(0, 50).Select(_ => Scenes.Spawn(new SceneObject())).ToArray();
        foreach (var target in objects)
        {
            target.ScaleTo(2, 1).Loop(Tween.Forever, LoopKind.Yoyo);
            Tweens.Sequence().Append(target.MoveTo(new(1), 0.5f)).Append(target.RotateTo(new(90), 0.5f)).Loop(Tween.Forever);
        }

        player.Pass(2);
        Assert.InRange(Garbage.Of(() => player.Pass(2)), 0, 1000);
    }

    private Tween To(float end, float duration) => Tweens.To(() => value, x => value = x, end, duration);

    private void Tell(string what) => told.Add(FormattableString.Invariant($"{what} {Clock.Time:0.00}"));
}
