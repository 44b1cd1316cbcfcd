namespace Nimbara.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];

    public void Dispose() => player.Dispose();

    [Fact]
    public void HooksRunInOrderAndCreatedAndEnabledBeforeAddingReturns()
    {
        var root = Scenes.Spawn(new SceneObject("root"));
        root.Children.Add(Tree("a", children: [Tree("b")]));
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], Told());

        Assert.Equal(["a started", "b started", "a update", "b update", "a late", "b late"], FrameWithoutPhysics());

        root.Destroy();
        Assert.Empty(Told());
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], FrameWithoutPhysics());
        Assert.Empty(FrameWithoutPhysics());
    }

    [Fact]
    public void NothingRunsOnAnInactiveObject()
    {
        var sleeping = Scenes.Spawn(Tree("a"));
        var parent = Scenes.Spawn(new SceneObject("parent") { Active = false, Children = { Tree("b") } });
        sleeping.Active = false;
        told.Clear();

        sleeping.Add(new Teller(told));
        Assert.Empty(FrameWithoutPhysics());

        parent.Active = true;
        Assert.Equal(["b created", "b enabled"], Told());
    }

    [Theory]
    [InlineData("created", "a created")]
    [InlineData("enabled", "a created, a enabled, a disabled")]
    [InlineData("started", "a created, a enabled, a started, a disabled")]
    public void AnObjectMaySwitchItselfOffInItsOwnHook(string hook, string expected)
    {
        SceneObject? a = null;
        a = Tree("a", at: (hook, () => a!.Active = false));
        Scenes.Spawn(a);
        player.Frame(3);
        Assert.Equal(expected, string.Join(", ", Told()));

        a.Get<Teller>()!.At.Clear();
        a.Active = true;
        player.Frame(2);
        Assert.Contains("a update", told);
        Assert.Equal(hook == "started" ? 0 : 1, told.Count(line => line == "a started"));
    }

    [Fact]
    public void EveryStartOfAFrameComesBeforeItsUpdatesAndWhatAnUpdateMakesStartsInTheNext()
    {
        Scenes.Spawn(Tree("a", at: ("update", MakeOnce)));
        Scenes.Spawn(Tree("b"));
        told.Clear();

        player.Frame(2);
        Assert.Equal(["a started", "b started", "a update", "made created", "made enabled", "b update", "a late", "b late"], WithoutPhysics(8));
        Assert.Equal(["made started", "a update", "b update", "made update", "a late", "b late", "made late"], WithoutPhysics(7, from: 8));

        void MakeOnce()
        {
            if (Scenes.FindObject("made") is null)
                Scenes.Spawn(Tree("made"));
        }
    }

    [Fact]
    public void PhysicsStepsRunFiftyTimesASecondAndNeverBeforeTheStart()
    {
        Scenes.Spawn(Tree("a"));
        player.Frame(10);
        Assert.True(told.IndexOf("a started") < told.IndexOf("a physics"));

        told.Clear();
        player.Pass(10);
        Assert.Equal(500, told.Count(line => line == "a physics"), 1.0);
    }

    [Fact]
    public void AnHourInWhichTheMachineSleptIsOneShortFrameOfTheGame()
    {
        Scenes.Spawn(Tree("a"));
        player.Frame();
        told.Clear();
        new FrameLoop(Runtime.Current).RunFrame(3600);
        Assert.InRange(Clock.Delta, 0.25f, 0.5f);
        Assert.InRange(told.Count(line => line == "a physics"), 12, 25);
        Assert.InRange(Clock.RealTime, 3600, 3601);
    }

    [Fact]
    public void LowerExecutionOrdersComeFirstAtEveryHook()
    {
        Scenes.Spawn(new SceneObject("late") { Components = { new Teller(told), new Early(told) } });
        player.Frame();
        Assert.Equal(["early created", "late created", "early started", "late started", "early update", "late update"],
            told.Where(line => line.EndsWith("created") || line.EndsWith("started") || line.EndsWith("update")));
    }

    [Fact]
    public void WhatIsDestroyedReadsAsGoneAtOnceEverywhere()
    {
        var parent = Scenes.Spawn(new SceneObject("parent") { Children = { Tree("a"), Tree("b"), Tree("c") } });
        var (a, b) = (parent.Children[0], parent.Children[1]);
        b.Destroy();

        Assert.False(b.Exists());
        Assert.False(b.Components[0].Exists());
        Assert.Null(b.Get<Teller>());
        Assert.Null(Scenes.FindObject("b"));
        Assert.Equal(["a", "c"], parent.Children.Select(child => child.Name));
        Assert.Equal((2, "c", 1), (parent.Children.Count, parent.Children[^1].Name, parent.Children[1].SiblingIndex));

        a.MoveToFront();
        Assert.Equal(["c", "a"], parent.Children.Select(child => child.Name));

        foreach (var child in parent.Children)
            child.Destroy();
        Assert.Empty(parent.Children);
        player.Frame();
        Assert.Equal(3, told.Count(line => line.EndsWith("destroyed")));
    }

    [Fact]
    public void ADestroyedCameraShowsNothingAndADestroyedColliderStopsNoRay()
    {
        var eye = Scenes.Spawn(new SceneObject
        {
            Tags = { Camera.MainTag }, Components = { new Camera(), new SphereCollider { Center = new(0, 0, 5) } },
        });
        Assert.True(Camera.Main.Exists() && Physics.Cast(new Ray(default, Vector3.UnitZ), out _));
        eye.Destroy();
        Assert.Null(Camera.Main);
        Assert.False(Physics.Cast(new Ray(default, Vector3.UnitZ), out _));
    }

    [Theory]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void AHookMayDestroyWhatStandsAboveItsObject(string hook)
    {
        var parent = Scenes.Spawn(Tree("parent"));
        parent.Children.Add(Tree("a", at: (hook, parent.DestroyNow)));
        parent.Children.Add(Tree("b"));
        told.Clear();

        parent.Children[0].DestroyNow();
        player.Frame();
        Assert.Equal(["a destroyed", "a disabled", "b destroyed", "b disabled", "parent destroyed", "parent disabled"], told.Order());
        Assert.False(parent.Exists());
        Assert.Empty(player.LogLines);
    }

    [Fact]
    public void AComponentAloneCanBeDestroyed()
    {
        var a = Scenes.Spawn(Tree("a"));
        a.Get<Teller>()!.Destroy();
        Assert.Null(a.Get<Teller>());
        player.Frame();
        Assert.Equal(["a disabled", "a destroyed"], told[^2..]);
        Assert.True(a.Exists());
        Assert.Equal(0, a.Components.Count);
    }

    [Fact]
    public void ComponentsMayComeAndGoWhileTheUpdatesRun()
    {
        var (b, c) = (Tree("b"), Tree("c"));
        Scenes.Spawn(Tree("a", at: ("update", () =>
        {
            b.Active = !b.Active;
            if (c.Exists())
                c.DestroyNow();
        })));
        Scenes.Spawn(b);
        Scenes.Spawn(c);
        player.Frame();
        Assert.DoesNotContain("b update", told);
        Assert.DoesNotContain("c update", told);
        player.Frame();
        Assert.Contains("b late", told);
        Assert.DoesNotContain(player.LogLines, line => line.Level > LogLevel.Information);
    }

    [Theory]
    [InlineData("created")]
    [InlineData("enabled")]
    [InlineData("started")]
    [InlineData("physics")]
    [InlineData("update")]
    [InlineData("late")]
    [InlineData("unfocused")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void AHookThatThrowsCostsOnlyItsOwnCall(string hook)
    {
        var parent = Scenes.Spawn(new SceneObject("parent"));
        parent.Children.Add(Tree("a", at: (hook, () => throw new FormatException("no such cloud"))));
        parent.Children.Add(Tree("b"));
        player.Frame(3);
        player.SetFocus(false);
        parent.Destroy();
        player.Frame();

        Assert.Equal(told.Where(line => line[0] == 'a').Select(line => line[2..]), told.Where(line => line[0] == 'b').Select(line => line[2..]));
        Assert.Contains("b destroyed", told);
        Assert.All(player.LogLines, line => Assert.Contains("Teller on a: FormatException: no such cloud", line.Text));
        Assert.NotEmpty(player.LogLines);
    }

    [Fact]
    public void TheFocusIsToldOnceForEachChange()
    {
        Scenes.Spawn(Tree("a"));
        player.Frame();
        foreach (var focused in new[] { true, false, false, true })
            player.SetFocus(focused);
        player.Phone.Pages.Show("location");
        player.Frame(2);
        player.Phone.Pages.Close();
        player.Frame(2);
        Assert.Equal(["a unfocused", "a focused", "a unfocused", "a focused"], told.Where(line => line.Contains("focused")));
    }

    [Fact]
    public void ASteadyFrameAllocatesNothing()
    {
        var root = Scenes.Spawn(new SceneObject());
        for (var i = 0; i < 200; i++)
            root.AddChild(new SceneObject()).Add(new Mover());
        player.Frame(50);

        Assert.Equal(0, Garbage.Of(() => player.Frame(50)));
    }

    private SceneObject Tree(string name, (string Hook, Action Do)? at = null, params SceneObject[] children)
    {
        var teller = new Teller(told);
        if (at is { } act)
            teller.At.Add(act.Hook, act.Do);
        return new SceneObject(name) { Components = { teller }, Children = { children } };
    }

    private string[] Told()
    {
        string[] lines = [.. told];
        told.Clear();
        return lines;
    }

    private string[] FrameWithoutPhysics()
    {
        told.Clear();
        player.Frame();
        return [.. Told().Where(line => !line.EndsWith("physics"))];
    }

    private string[] WithoutPhysics(int count, int from = 0) =>
        [.. told.Where(line => !line.EndsWith("physics")).Skip(from).Take(count)];

    [ExecutionOrder(-5)]
    private sealed class Early(List<string> told) : Component
    {
        protected override void OnCreated() => told.Add("early created");
        protected override void OnStarted() => told.Add("early started");
        protected override void OnUpdate() => told.Add("early update");
    }

    private sealed class Mover : Component
    {
        protected override void OnStarted() => Run(Turn());

        protected override void OnUpdate() => Owner.LocalPosition += Vector3.UnitX * Clock.Delta;

        private System.Collections.IEnumerator Turn()
        {
            while (true)
            {
                Owner.LocalAngles += Vector3.UnitY;
                yield return null;
            }
        }
    }
}
