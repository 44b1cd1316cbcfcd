using System.Collections;

namespace Nimbara.Simulator;

/// <summary>Plays the merge game by itself. Nothing is saved from its start until the program ends.</summary>
public sealed class SimulatorManager : Component
{
    private readonly Subscriptions subscriptions = new();
    private readonly BehaviourTree runner = new() { Enabled = false };
    private BehaviourTask? tree;

    /// <summary>What the game showed before the first simulation.</summary>
    private (bool Cutscenes, bool CreatureReveal)? shown;

    /// <summary>The key of the bot's behaviour tree.</summary>
    public string ExternalSimulatorBehavior { get; init; } = "workshop/bot";

    public bool DisableSavingToRemoteRepository { get; init; } = true;

    public bool DisableSavingToLocalRepository { get; init; } = true;

    public async Task StartSimulation()
    {
        if (GameStateManager.Instance is { } state)
        {
            state.SetSavingToLocalRepositoriesAllowed(!DisableSavingToLocalRepository);
            state.SetSavingToRemoteRepositoriesAllowed(!DisableSavingToRemoteRepository);
            state.ClearSimulatedSnapshots();
        }

        // A simulated game must not send notifications to the player.
        NotificationService.Instance?.Owner.Destroy();

        GameParameters.Current.ShowTutorial = false;
        EventManager.TriggerEvent(new TutorialForceCompleteEvent());
        await Pause();
        EventManager.TriggerEvent(new TutorialDestroyEvent());
        shown ??= (GameParameters.Current.EnableCutscenes, GameParameters.Current.ShowCreatureReveal);
        GameParameters.Current.EnableCutscenes = GameParameters.Current.ShowCreatureReveal = false;

        tree ??= Load();
        runner.Enabled = false;
        runner.Root = tree;
        runner.Enabled = tree is not null;
        BeginNewGame();
    }

    public void StopSimulation() => runner.Enabled = false;

    protected override void OnCreated()
    {
        Owner.Add(runner);
        subscriptions.Add<StartSimulatorEvent>(_ => Start());
        subscriptions.Add<EndSimulatorEvent>(_ => StopSimulation());
        subscriptions.Add<MainMenuLoadedEvent>(_ => BeginNewGame());
    }

    /// <summary>The bot needs no pop-ups, and they would hide the board from those who watch it.</summary>
    protected override void OnUpdate()
    {
        if (runner.Enabled)
            EventManager.TriggerEvent(new PopupCloseAllPopupsEvent());
    }

    protected override void OnDestroyed()
    {
        subscriptions.End();
        // After a restart the player's own game goes on.
        if (shown is { } before)
            (GameParameters.Current.EnableCutscenes, GameParameters.Current.ShowCreatureReveal) = before;
    }

    /// <summary>The start screen waits for somebody to press its button.</summary>
    private void BeginNewGame()
    {
        if (runner.Enabled)
            Scenes.Get<AcceptTermsPopUp>()?.OnGameStart.Invoke();
    }

    private async void Start()
    {
        try
        {
            await StartSimulation();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private Task Pause()
    {
        var ended = new TaskCompletionSource();
        Run(End());
        return ended.Task;

        IEnumerator End()
        {
            yield return Wait.RealSeconds(1);
            ended.SetResult();
        }
    }

    private BehaviourTask? Load() => Assets.TryLoad<string>(ExternalSimulatorBehavior, out var text)
        ? new BehaviourReader(typeof(SimulatorManager).Assembly.GetTypes().Where(IsTask), ExternalSimulatorBehavior).Read(text)
        : null;

    private static bool IsTask(Type type) => type is { IsAbstract: false, Namespace: "Nimbara.Simulator" } && type.IsAssignableTo(typeof(BehaviourTask));
}
