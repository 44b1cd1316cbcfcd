using System.Collections;

namespace Nimbara.Game.Tests.Startup;

public sealed class GameInitializerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly GameInitializer initializer = new();
    private readonly List<string> ran = [];

    public void Dispose() => player.Dispose();

    [Fact]
    public void StepsWaitForTheStartAndThenForEachOther()
    {
        var first = new TestStep(ran, "first") { TotalProgressPoints = 3 };
        var second = new TestStep(ran, "second") { Dependencies = [first] };
        Begin(second, first);
        player.Frame(5);
        Assert.Empty(ran);

        initializer.StartInitialization();
        player.Until(() => first.Status == StepStatus.COMPLETE);
        Assert.Equal(0.75f, initializer.LoadProgress);
        Assert.False(initializer.LoadingComplete);

        player.Until(() => initializer.LoadingComplete);
        Assert.Equal(["first", "second"], ran);
        Assert.False(first.Owner.Active);
    }

    [Fact]
    public void AFailedStepStopsThoseThatNeedItAndNoOthers()
    {
        var broken = new TestStep(ran, "broken") { Failure = "The winch is lonely" };
        Begin(broken, new TestStep(ran, "needs it") { Dependencies = [broken] }, new TestStep(ran, "other"));
        initializer.StartInitialization();
        player.Pass(1);

        Assert.Equal(["broken", "other"], ran);
        Assert.False(initializer.LoadingComplete);
        Assert.Contains(player.LogLines, line => line is { Level: LogLevel.Error, Text: "Game Init Step Failed [broken]: The winch is lonely" });
    }

    [Fact]
    public void AStepThatCompletesTwiceCountsOnce()
    {
        Begin(new TestStep(ran, "eager") { Completions = 2 }, new TestStep(ran, "other") { Completions = 0 });
        initializer.StartInitialization();
        player.Pass(1);

        Assert.False(initializer.LoadingComplete);
        Assert.Contains(player.LogLines, line => line.Text == "Invalid init step transition: COMPLETE to COMPLETE");
    }

    [Fact]
    public void StepsThatWaitForEachOtherAreShownToThePlayer()
    {
        var hen = new TestStep(ran, "hen");
        var egg = new TestStep(ran, "egg") { Dependencies = [hen] };
        hen.Dependencies.Add(egg);
        var prompt = StartScreens.Error();
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { prompt.Owner } });
        Scenes.Spawn(new SceneObject
        {
            Components =
            {
                new NimbaraBootstrap
                {
                    Initializer = initializer, ErrorPrompt = prompt, LoadingScene = "",
                    ReleaseMainContext = SceneContexts.Game, DebugMainContext = SceneContexts.DeveloperMenu,
                },
            },
        });
        Begin(hen, egg);
        player.Pass(1);

        Assert.Contains("Circular reference found in game init dependencies involving step egg and hen", player.Read());
        Assert.False(initializer.LoadingComplete);
    }

    private void Begin(params ReadOnlySpan<TestStep> steps)
    {
        var root = new SceneObject("Start") { Components = { initializer } };
        foreach (var step in steps)
            root.Children.Add(new SceneObject(step.Name) { Components = { step } });
        Scenes.Spawn(root);
        player.Frame();
    }

    private sealed class TestStep(List<string> ran, string name) : GameInitStep
    {
        public string Name => name;
        public string? Failure { get; init; }
        public int Completions { get; init; } = 1;

        protected override IEnumerator Run()
        {
            ran.Add(name);
            yield return null;
            if (Failure is not null)
                Fail(Failure);
            for (var i = 0; Failure is null && i < Completions; i++)
                Status = StepStatus.COMPLETE;
        }
    }
}
