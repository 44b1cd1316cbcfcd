namespace Nimbara.Game.Tests.Core;

public sealed class BehaviourTreeTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> told = [];

    public void Dispose() => player.Dispose();

    [Fact]
    public void ASequenceEndsWithItsFirstFailure()
    {
        Behave(new InSequence(Tell("look", BehaviourStatus.Success), Tell("pounce", BehaviourStatus.Failure), Tell("purr", BehaviourStatus.Success)), frames: 3);
        Assert.Equal(["look", "pounce"], told);
    }

    [Fact]
    public void TheFirstThatSucceedsIsEnough()
    {
        Behave(new FirstOf(Tell("fly", BehaviourStatus.Failure), Tell("swim", BehaviourStatus.Success), Tell("walk", BehaviourStatus.Success)), frames: 3);
        Assert.Equal(["fly", "swim"], told);
    }

    [Fact]
    public void ATreeOfInstantTasksLeavesTimeForTheRest()
    {
        Behave(new Repeat(Tell("blink", BehaviourStatus.Success)), frames: 5);
        Assert.Equal(5, told.Count);
    }

    [Fact]
    public void SwitchedOffAndOnItBeginsAnew()
    {
        var tree = Behave(new InSequence(Tell("wake", BehaviourStatus.Success), Tell("wait", BehaviourStatus.Running)), frames: 4);
        tree.Enabled = false;
        player.Frame(2);
        tree.Enabled = true;
        player.Frame();
        Assert.Equal(["wake", "wait", "wait", "wait", "wake"], told);
    }

    private BehaviourTree Behave(BehaviourTask root, int frames)
    {
        var tree = new BehaviourTree { Root = root };
        Scenes.Spawn(new SceneObject("Cat") { Components = { tree } });
        player.Frame(frames);
        return tree;
    }

    private Teller Tell(string what, BehaviourStatus status) => new(told, what, status);

    private sealed class Teller(List<string> told, string what, BehaviourStatus status) : BehaviourAction
    {
        protected override BehaviourStatus OnUpdate()
        {
            told.Add(what);
            return status;
        }
    }
}
