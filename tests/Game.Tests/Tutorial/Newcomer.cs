using Nimbara.Game.Tests.Drone;

namespace Nimbara.Game.Tests.Tutorials;

/// <summary>Does what the tutorial shows. Where it shows nothing, plays on as most would.</summary>
internal sealed class Newcomer : IDisposable
{
    private static readonly string[] doors = ["Go Merge!", "Thank you", "Complete", "Claim", "Okay", "Skip", "Continue", "Done"];
    private static readonly string[] waysOut = ["Back", "Close"];

    private readonly Subscriptions subscriptions = new();
    private readonly List<string> steps = [];
    private readonly HashSet<string> seen;
    private readonly Dictionary<TutorialSequenceID, int> furthest = [];
    private readonly HashSet<string> toldAgain = [];
    private readonly HashSet<string> hidden = [];
    private Action? shown;
    private Element? target;
    private double idleSince;
    private double coveredSince;
    private double wordsSince;
    private int stepsRead;
    private int turns;

    /// <param name="options">The machine that they play on.</param>
    /// <param name="seen">The steps that they know from before.</param>
    public Newcomer(HeadlessOptions? options = null, HashSet<string>? seen = null)
    {
        this.seen = seen ?? [];
        Game = new GameHarness(options) { HasTutorial = true };
        Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        Game.Start();
        subscriptions.Add<TutorialStepEnterEvent>(e =>
        {
            if (Progress.TryGetSequence(e.SequenceID, out var progress))
                furthest[e.SequenceID] = Math.Max(furthest.GetValueOrDefault(e.SequenceID), progress.CurrentStep);
        });
        subscriptions.Add<TutorialStepExitEvent>(e => steps.Add($"{e.SequenceID}:{e.TutorialStep.stepType}"));
        subscriptions.Add<TutorialShowPointerEvent>(e => shown = () =>
        {
            if (e.AsFinger)
                Player.Tap(Fingertip);
            else if (e.Target.Exists())
                Player.Tap(e.Target);
            else
                Player.Tap(Point(e.Position) + new Vector2(0, 60));
        });
        subscriptions.Add<TutorialShowMergePointerEvent>(e => shown = () => Player.Drag(Point(e.StartPosition), Point(e.EndPosition), 0.3));
        subscriptions.Add<TutorialShowMergePointerEvent>(e => target = e.Target);
        subscriptions.Add<TutorialShowPointerEvent>(e => target = e.Target);
        subscriptions.Add<TutorialHidePointerEvent>(_ => shown = null);
        subscriptions.Add<TutorialHideMergePointerEvent>(_ => shown = null);
        subscriptions.Add<RewardEvent>(e => Gifts += e.Context == "tutorial" && e.Rewards.Exists(static reward => reward.RewardType == RewardType.PREMIUM) ? 1 : 0);
        Game.BeginToPlay();
    }

    public GameHarness Game { get; }

    public HeadlessPlayer Player => Game.Player;

    /// <summary>Those that were done, in order.</summary>
    public IReadOnlyList<string> Steps => steps;

    /// <summary>Steps that spoke again after they were done.</summary>
    public IReadOnlyCollection<string> ToldAgain => toldAgain;

    /// <summary>Words that the hand has covered.</summary>
    public IReadOnlyCollection<string> Hidden => hidden;

    /// <summary>How often the tutorial has given crystals.</summary>
    public int Gifts { get; private set; }

    /// <summary>What comes to their mind at each new step, before they do what is shown.</summary>
    public Action<int>? Whim { get; set; }

    public static TutorialState Progress => GameStateManager.Instance!.TutorialState;

    public static MergeGridController Board => Scenes.Get<MergeGridManager>()!.GetMergeGridControllers[0];

    private static StoryManager Story => Scenes.Get<StoryManager>()!;

    private static TutorialView View => Scenes.Get<TutorialView>()!;

    /// <summary>Where the hand is seen to press.</summary>
    private static Vector2 Fingertip => OnHand(74, 40);

    private static bool IsCovered => Scenes.Get<PopUpController>() is { IsShowing: true };

    private static bool IsTalking => Scenes.Get<NimbaraMessenger>() is { MessengerObject.IsActiveInScene: true };

    /// <summary>Plays on until it is so.</summary>
    public void Until(Func<bool> condition, double seconds = 120)
    {
        for (var end = Clock.RealTime + seconds; !condition(); Player.Pass(0.25))
        {
            if (Clock.RealTime > end)
                throw new TimeoutException($"Stuck after {string.Join(", ", steps.TakeLast(6))} with {Waiting()} in mission {GameStateManager.Instance!.StoryState.currentMissionID}. The screen reads:\n{Player.Read()}");
            Listen();
            if (Whim is not null && ComesToNewStep() && !IsTalking)
                Whim(seen.Count);
            else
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

    /// <summary>Whether any sequence has reached a step since the last time.</summary>
    public bool ComesToNewStep() => Progress.Sequences.Where(static sequence => sequence.IsSequenceInProgress)
        .Count(sequence => seen.Add($"{sequence.SequenceID}:{sequence.CurrentStep}")) > 0;

    public void Go(GameMode mode)
    {
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(mode));
        Player.Pass(0.5);
    }

    /// <summary>Finds so many of an item on the board, as far as it can hold them. What is in the way goes.</summary>
    public void Put(string item, int count)
    {
        Assert.True(Board.Model.MergeTreeModelList.TryGetMergeItem(item, out var model));
        for (; count > 0 && MakeRoom(except: model.MergeTreeID) is { } tile; count--)
            tile.SetItem(model);
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
    }

    /// <returns>An empty tile, if anything may go.</returns>
    public static TileController? MakeRoom(string except = "")
    {
        if (Board.MergeGrid.GetEmptyTileNearGridCenter() is { } empty)
            return empty;
        var tile = Board.MergeGrid.Tiles.Cast<TileController>()
            .FirstOrDefault(full => full is { IsDefault: true, Item: { IsBubble: false, Model.IsGenerator: false } } && full.Item.Model!.MergeTreeID != except);
        tile?.Item.Clear(resetStartPosition: true);
        return tile;
    }

    /// <summary>Presses some button that is in reach.</summary>
    public void PressSomething(int which)
    {
        var buttons = Scenes.GetAll<Button>().Where(static button => button is { Interactable: true, Element.IsActiveInScene: true }
            && Canvas.HitAll(Canvas.PlaceOnScreen(button.Element).Center) is [var top, ..] && (top == button.Element || top.IsBelow(button.Element))).ToList();
        if (buttons.Count > 0)
            Player.Tap(buttons[which * 7 % buttons.Count].Element);
    }

    /// <summary>Taps beside what is open, or loses the thing that is pointed at.</summary>
    public void LoseWhatIsShown()
    {
        if (IsCovered)
            Player.Tap(new Vector2(Canvas.Reference.X / 2, 8));
        else if (target?.Get<ItemView>() is not null && Board.MergeGrid.Tiles.Cast<TileController>().FirstOrDefault(tile => tile.Item.View?.Element == target) is { Item.Model.IsGenerator: false } tile)
        {
            tile.Item.Clear(resetStartPosition: true);
            EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
        }
    }

    public void Dispose()
    {
        subscriptions.End();
        Game.Dispose();
    }

    private static string Waiting() => string.Join(", ", Progress.Sequences.Where(static sequence => sequence.IsSequenceInProgress).Select(static sequence => $"{sequence.SequenceID}:{sequence.CurrentStepType}"));

    private static Vector2 Point(Vector3 place) => new(place.X, place.Y);

    /// <param name="x">In the drawing.</param>
    /// <param name="y">From its top.</param>
    private static Vector2 OnHand(float x, float y)
    {
        var hand = View.FingerImage.Element;
        return Point(Vector3.Transform(new(hand.Rect.Left + hand.Rect.Width * x / 256, hand.Rect.Top - hand.Rect.Height * y / 256, 0), hand.WorldMatrix));
    }

    private void Listen()
    {
        if (View.Instruction.IsActiveInScene && Progress.TryGetSequence(View.SpokenSequence, out var speaking) && speaking.CurrentStep < furthest.GetValueOrDefault(speaking.SequenceID))
            toldAgain.Add($"{speaking.SequenceID}:{speaking.CurrentStepType}");
        if (!View.Finger.IsActiveInScene)
            return;
        foreach (var words in (Element?[])[View.InstructionText.Element, Scenes.FindObject("Nothing selected") as Element])
        {
            // The fingertip, the back of the hand and the cuff.
            if (words is { IsActiveInScene: true } && ((Vector2[])[Fingertip, OnHand(130, 150), OnHand(165, 215)]).Any(point => Canvas.PlaceOnScreen(words).Contains(point * Canvas.Scale)))
                hidden.Add(words.Get<Label>()!.PlainText);
        }
    }

    private void Act()
    {
        if (!IsCovered)
            coveredSince = Clock.RealTime;
        // New words, or time to look at the old ones again.
        if (!View.Instruction.IsActiveInScene || stepsRead != steps.Count || Clock.RealTime - wordsSince > 15)
            (wordsSince, stepsRead) = (Clock.RealTime, steps.Count);
        if (idleSince == 0 || IsCovered || IsTalking || Player.Sees("Skip") || Scenes.Get<ResearchTargetView>() is not null || View.Finger.IsActiveInScene || View.Arrow.IsActiveInScene)
            idleSince = Clock.RealTime;
        if (Player.Sees("Your phone"))
        {
            // A notification was in the way.
            Player.Tap("Done");
        }
        else if (Player.Sees("Allow the game to use the camera?"))
        {
            Player.Tap("Allow");
        }
        else if (IsTalking && !IsCovered && Player.Sees("Skip"))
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
        else if (Player.Sees("No room left"))
        {
            // Something is sold before the next try.
            MakeRoom();
            Player.Pass(1);
        }
        else if (shown is { } act && (View.Finger.IsActiveInScene || View.Arrow.IsActiveInScene))
        {
            act();
        }
        else if (Scenes.Get<CreatureHighlight>() is { MainPanel: { IsActiveInScene: true } ring } && !IsCovered)
        {
            Player.Tap(ring);
        }
        else if (View.Instruction.IsActiveInScene && Clock.RealTime - wordsSince < 4)
        {
            // Read, and on it goes.
            Player.Tap(View.Instruction);
        }
        else if (View.Darkness.IsActiveInScene)
        {
            // Somebody is about to speak.
            return;
        }
        else if (IsCovered)
        {
            // Something in it may be about to be pointed out.
            if ((FindDoor(doors) ?? (Clock.RealTime - coveredSince > 3 ? FindDoor(waysOut) : null)) is { } door)
                Player.Tap(door);
        }
        else if (Scenes.Get<CreatureWellnessView>() is { } healing)
        {
            // Nobody leaves a giant that is about to be well.
            if (healing.DoneHealingButton.IsActiveInScene)
                Player.Tap(healing.DoneHealingButton);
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
        else if (Scenes.Get<MergeGridView>() is null)
        {
            Go(GameMode.MERGE);
        }
        else if (++turns % 40 == 0)
        {
            // Time to look outside.
            Go(GameMode.MAP);
        }
        else
        {
            Work();
        }
    }

    /// <summary>A button of the pop-up on top.</summary>
    private Element? FindDoor(string[] names) => names.Select(Player.Find)
        .FirstOrDefault(static door => door?.GetInParents<PopupDisplay>() is { } popUp
            && Canvas.HitAll(Canvas.PlaceOnScreen(door).Center).FirstOrDefault()?.GetInParents<PopupDisplay>() == popUp);

    /// <summary>Does one thing on the board. From the first order on, the office pays well for it.</summary>
    private static void Work()
    {
        var tasks = Scenes.Get<MergeTaskManager>()!;
        if (Progress.IsCompleted(TutorialSequenceID.MERGE_SEQUENCE))
            CurrencyManager.Instance!.AddCurrency(CurrencyType.COMMON, 40);
        tasks.ClaimAnyCompletedTask(out var isClaimed);
        if (!isClaimed && !Board.MergePairOfMatchingItems([.. tasks.ActiveTasks.SelectMany(task => task.RequiredItems)]))
            Board.GenerateItemFromRandomGenerator(includeTempGens: true, allowFullBoardPopUp: true);
    }
}
