using Nimbara.Game.Tests.Drone;

namespace Nimbara.Game.Tests.Tutorials;

/// <summary>Does what the tutorial shows, and nothing that it does not.</summary>
internal sealed class Newcomer : IDisposable
{
    private static readonly string[] doors = ["Go Merge!", "Thank you", "Complete", "Claim", "Okay", "Skip", "Continue", "Back", "Close"];

    private readonly Subscriptions subscriptions = new();
    private readonly List<string> steps = [];
    private Action? shown;
    private double idleSince;

    public Newcomer(HeadlessOptions? options = null)
    {
        Game = new GameHarness(options) { HasTutorial = true };
        Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        Game.Start();
        subscriptions.Add<TutorialStepExitEvent>(e => steps.Add($"{e.SequenceID}:{e.TutorialStep.stepType}"));
        subscriptions.Add<TutorialShowPointerEvent>(e => shown = () => Player.Tap(e.AsFinger ? Fingertip : Point(e.Position) + new Vector2(0, 60)));
        subscriptions.Add<TutorialShowMergePointerEvent>(e => shown = () => Player.Drag(Point(e.StartPosition), Point(e.EndPosition), 0.3));
        subscriptions.Add<TutorialHidePointerEvent>(_ => shown = null);
        subscriptions.Add<TutorialHideMergePointerEvent>(_ => shown = null);
        Game.BeginToPlay();
    }

    public GameHarness Game { get; }

    public HeadlessPlayer Player => Game.Player;

    /// <summary>Those that were done, in order.</summary>
    public IReadOnlyList<string> Steps => steps;

    public static TutorialState Progress => GameStateManager.Instance!.TutorialState;

    private static StoryManager Story => Scenes.Get<StoryManager>()!;

    private static TutorialView View => Scenes.Get<TutorialView>()!;

    /// <summary>Where the hand is seen to press.</summary>
    private static Vector2 Fingertip
    {
        get
        {
            var hand = View.FingerImage.Element;
            return Point(Vector3.Transform(new(hand.Rect.Left + hand.Rect.Width * 74 / 256, hand.Rect.Top - hand.Rect.Height * 40 / 256, 0), hand.WorldMatrix));
        }
    }

    /// <summary>Plays on until it is so.</summary>
    public void Until(Func<bool> condition, double seconds = 120)
    {
        for (var end = Clock.RealTime + seconds; !condition(); Player.Pass(0.25))
        {
            if (Clock.RealTime > end)
                throw new TimeoutException($"Stuck after {string.Join(", ", steps.TakeLast(6))} with {Waiting()}. The screen reads:\n{Player.Read()}");
            Act();
        }
    }

    public void Learn(TutorialSequenceID sequence, double seconds = 120) => Until(() => Progress.IsCompleted(sequence), seconds);

    /// <summary>Has learned this before.</summary>
    public static void Know(params ReadOnlySpan<TutorialSequenceID> sequences)
    {
        foreach (var id in sequences)
        {
            Progress.Sequences.RemoveAll(sequence => sequence.SequenceID == id);
            Progress.Sequences.Add(new TutorialSequenceState(id, completed: true, currentStep: 0, isLocked: false));
        }
    }

    /// <summary>Finds so many of an item on the board, as far as there is room.</summary>
    public void Put(string item, int count)
    {
        var board = Scenes.Get<MergeGridManager>()!.GetMergeGridControllers[0];
        Assert.True(board.Model.MergeTreeModelList.TryGetMergeItem(item, out var model));
        for (; count > 0 && board.MergeGrid.GetEmptyTileNearGridCenter() is { } tile; count--)
            tile.SetItem(model);
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }

    public void Dispose()
    {
        subscriptions.End();
        Game.Dispose();
    }

    private static string Waiting() => string.Join(", ", Progress.Sequences.Where(static sequence => sequence.IsSequenceInProgress).Select(static sequence => $"{sequence.SequenceID}:{sequence.CurrentStepType}"));

    private static Vector2 Point(Vector3 place) => new(place.X, place.Y);

    private void Act()
    {
        if (idleSince == 0 || Player.Sees("Skip") || View.Finger.IsActiveInScene || View.Arrow.IsActiveInScene || Scenes.Get<PopUpController>() is { IsShowing: true } || Scenes.Get<NimbaraMessenger>() is { MessengerObject.IsActiveInScene: true })
            idleSince = Clock.RealTime;
        if (Player.Sees("Your phone"))
        {
            // A notification was in the way.
            Player.Tap("Done");
        }
        else if (Player.Sees("Skip") && Scenes.Get<NimbaraMessenger>() is { MessengerObject.IsActiveInScene: true })
        {
            Game.SkipConversation();
        }
        else if (Scenes.Get<ResearchTargetView>() is not null)
        {
            for (var frame = 0; frame < 60; frame++)
            {
                DroneGame.Steer();
                Player.Frame();
            }
        }
        else if (shown is { } act && (View.Finger.IsActiveInScene || View.Arrow.IsActiveInScene))
        {
            act();
        }
        else if (Scenes.Get<CreatureHighlight>() is { MainPanel: { IsActiveInScene: true } ring } && Scenes.Get<PopUpController>() is { IsShowing: false })
        {
            Player.Tap(ring);
        }
        else if (View.Instruction.IsActiveInScene)
        {
            // Read, and on it goes.
            Player.Tap(View.Instruction);
        }
        else if (View.Darkness.IsActiveInScene)
        {
            // Somebody is about to speak.
            return;
        }
        else if (Scenes.Get<PopUpController>() is { IsShowing: true })
        {
            if (Array.Find(doors, door => Player.Find(door)?.GetInParents<PopupDisplay>() is not null) is { } door)
                Player.Tap(door);
        }
        else if (Player.Sees("Say hello"))
        {
            Player.Tap("Say hello");
        }
        else if (Clock.RealTime - idleSince < 1.5)
        {
            return;
        }
        else if (Scenes.Get<HoldButton>() is { } hold)
        {
            Player.Press(Canvas.PlaceOnScreen(hold.Element).Center / Canvas.Scale);
            Player.Pass(4);
            Player.Release();
        }
        else if (Story is { IsInitialized: true, HasActiveMission: true, HasStoryMissionRequirements: true, CurrentMissionRequirement.Value: > 0 })
        {
            EventManager.TriggerEvent(new CoreOpenMissionPopupEvent());
        }
        else if (Scenes.Get<MergeGridView>() is not null)
        {
            Work();
        }
        else if (Player.Sees("Merge"))
        {
            Player.Tap("Merge");
        }
    }

    /// <summary>Does one thing on the board, for which the office pays well.</summary>
    private void Work()
    {
        var board = Scenes.Get<MergeGridManager>()!.GetMergeGridControllers[0];
        var tasks = Scenes.Get<MergeTaskManager>()!;
        CurrencyManager.Instance!.AddCurrency(CurrencyType.COMMON, 5);
        tasks.ClaimAnyCompletedTask(out var isClaimed);
        if (!isClaimed && !board.MergePairOfMatchingItems([.. tasks.ActiveTasks.SelectMany(task => task.RequiredItems)]))
            board.GenerateItemFromRandomGenerator(includeTempGens: true, allowFullBoardPopUp: true);
    }
}
