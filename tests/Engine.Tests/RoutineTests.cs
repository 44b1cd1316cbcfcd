using System.Collections;

namespace Nimbara.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];
    private readonly Teller owner = new([]);

    public RoutineTests()
    {
        Scenes.Spawn(new SceneObject("owner") { Components = { owner } });
        player.Frame();
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachWaitEndsInItsFrame()
    {
        Assert.Equal(1, FramesOf(null));
        Assert.Equal(1, FramesOf(Wait.EndOfFrame));
        Assert.Equal(6, FramesOf(Wait.Seconds(0.1)));
        Assert.Equal(6, FramesOf(Wait.RealSeconds(0.1)));
        Assert.Equal(3, FramesOf(Steps("", null, null, null)));
        Assert.Equal(3, FramesOf(owner.Run(Steps("", null, null, null))));
        var third = Clock.Frame + 3;
        Assert.Equal(3, FramesOf(Wait.Until(() => Clock.Frame == third)));
        var second = Clock.Frame + 2;
        Assert.Equal(2 + 6, FramesOf(Wait.Until(() => Clock.Frame != second, seconds: 0.1)));
        var work = new TaskCompletionSource();
        owner.Run(Then(Wait.Seconds(0.05), work.SetResult));
        Assert.Equal(3, FramesOf(work.Task));

        Clock.Scale = 0;
        Assert.Equal(6, FramesOf(Wait.RealSeconds(0.1)));
        Assert.Equal(100, FramesOf(Wait.Seconds(0.1)));
    }

    [Fact]
    public void StepsOfAFrameRunInItsOrder()
    {
        owner.At["update"] = () =>
        {
            owner.At.Remove("update");
            told.Add("update");
            owner.Run(Steps("begun in update", null, Wait.EndOfFrame, Wait.EndOfFrame));
        };
        owner.At["late"] = () => told.Add("late");
        player.Frame(4);
        Assert.Equal(
        [
            "update", "begun in update 0", "late",
            "begun in update 1", "late", "begun in update 2",
            "late", "begun in update 3",
            "late",
        ], told);
    }

    [Fact]
    public void WaitsForTheEndOfTheFrameEndInTheOrderInWhichTheyBeganAndNotForTheDestroyed()
    {
        var other = new Teller([]);
        Scenes.Spawn(new SceneObject("other") { Components = { other } });
        owner.Run(Then(Wait.EndOfFrame, () =>
        {
            told.Add("first");
            other.Owner.Destroy();
        }));
        other.Run(Then(Wait.EndOfFrame, () => told.Add("never")));
        owner.Run(Steps("last", Wait.EndOfFrame));
        player.Frame(2);
        Assert.Equal(["last 0", "first", "last 1"], told);
    }

    [Fact]
    public void TheyEndWithTheirObjectButNotWithTheirComponentsSwitch()
    {
        var routine = owner.Run(Steps("step", null, null, null));
        owner.Enabled = false;
        player.Frame();
        Assert.Equal(["step 0", "step 1"], told);

        owner.Owner.Active = false;
        owner.Owner.Active = true;
        player.Frame(3);
        Assert.Equal(2, told.Count);
        Assert.True(routine.IsOver);

        owner.Owner.Active = false;
        Assert.True(owner.Run(Steps("asleep", [null])).IsOver);
        Assert.Equal(2, told.Count);
        Assert.Equal("A routine of Teller does not run: owner is not active.", Assert.Single(player.LogLines).Text);
    }

    [Fact]
    public void AStoppedRoutineFinishesItsStepAndItsFinallyBlocks()
    {
        Routine? routine = null;
        routine = owner.Run(Stopping());
        var other = owner.Run(Stopping());
        player.Frame();
        owner.StopRoutines();
        player.Frame(2);
        Assert.Equal(["begun", "begun", "after stop", "closed", "further steps 0", "closed"], told);
        Assert.True(other.IsOver);

        IEnumerator Stopping()
        {
            try
            {
                told.Add("begun");
                yield return null;
                if (routine is { IsOver: false })
                {
                    routine.Stop();
                    told.Add("after stop");
                }

                yield return Steps("further steps", [null, null]);
            }
            finally
            {
                told.Add("closed");
            }
        }
    }

    [Fact]
    public void AnErrorEndsTheRoutineAloneAlsoOneOfTheTaskItWaitedFor()
    {
        owner.Run(Then(Steps("inner", [null]), () => throw new FormatException("a")));
        owner.Run(Then(Task.FromException(new FormatException("b")), () => told.Add("never")));
        owner.Run(Then(Wait.Until(() => throw new FormatException("c")), () => told.Add("never")));
        owner.Run(Steps("other", null, null));
        player.Frame(3);
        Assert.Equal(["inner 0", "other 0", "inner 1", "other 1", "other 2"], told);
        Assert.Equal(["a", "b", "c"], player.LogLines.Select(line => line.Text[^1..]));
    }

    [Fact]
    public async Task TasksComeBackToTheMainThreadInALaterFrame()
    {
        var thread = Environment.CurrentManagedThreadId;
        var work = Work();
        Assert.Equal(["begun"], told);
        player.Until(() => work.IsCompleted);
        Assert.Equal(["begun", "next frame", "on the main thread"], told);
        await work;

        async Task Work()
        {
            told.Add("begun");
            var frame = Clock.Frame;
            await Task.Yield();
            told.Add(Clock.Frame == frame + 1 ? "next frame" : "too early");
            await Task.Run(() => { }, TestContext.Current.CancellationToken);
            told.Add(Environment.CurrentManagedThreadId == thread ? "on the main thread" : "elsewhere");
        }
    }

    /// <summary>How many frames a wait takes, or 100 if it does not end.</summary>
    private int FramesOf(object? wait)
    {
        var ended = false;
        owner.Run(Then(wait, () => ended = true));
        for (var frames = 0; frames < 100; frames++)
        {
            if (ended)
                return frames;
            player.Frame();
        }

        return 100;
    }

    private static IEnumerator Then(object? wait, Action action)
    {
        yield return wait;
        action();
    }

    private IEnumerator Steps(string name, params object?[] waits)
    {
        for (var i = 0; i < waits.Length; i++)
        {
            told.Add($"{name} {i}");
            yield return waits[i];
        }

        told.Add($"{name} {waits.Length}");
    }
}
