using System.Globalization;

namespace Nimbara.Maps.POI;

/// <summary>
/// One tether at one point of interest: the player leaves an item there, which brings something after a while.
/// </summary>
public sealed partial class TetherController(MapManager mapManager, TetherDistribution tetherDistribution) : Controller<TetherItemModel, TetherView>
{
    private const string LogTag = "<color=cyan>[TetherController]</color> ";
    private const string Context = "tether";

    /// <summary>The last three are saved for the tutorial's tether alone.</summary>
    public enum TetherProgressionState
    {
        READY = 0,
        IN_PROGRESS = 1,
        COMPLETED = 2,
        TUTORIAL_READY = 3,
        TUTORIAL_IN_PROGRESS = 4,
        TUTORIAL_COMPLETED = 5,
    }

    public event Action<TetherController>? OnTaskStarted;

    public event Action<TetherController>? OnClaimed;

    public TetherProgressionState State { get; set; }

    public List<ItemID> Rewards { get; set; } = [];

    /// <summary>The tutorial's tether is always in reach, and cheap to skip.</summary>
    public bool IsTutorialTether
    {
        get;
        set
        {
            field = value;
            mapUI?.Show(TetherType);
        }
    }

    /// <summary>Null before the first run.</summary>
    public Operation? TetherTaskOp { get; private set; }

    /// <summary>The player's items that can be left here.</summary>
    public List<TetherItemData> AvailableTethers { get; set; } = [];

    public TetherItemData? AttachedItem { get; private set; }

    public TetherType TetherType => IsTutorialTether ? TetherType.Creature : tetherDistribution.tetherType;

    public string LocationTitle => tetherDistribution.locationTitle;

    /// <summary>Null while nothing is out, or when there is no such item any more.</summary>
    public TetherItemModel? Item => Model;

    public string? TetherID => Item?.TetherItemID;

    public string? TaskDescription => Item?.TetherItemObjective;

    /// <summary>In metres.</summary>
    public int MaxTetherDeployDistance => ConfigService.Read<int>(ConfigKey.Tether_MaxDeployDistance);

    /// <summary>In whole metres.</summary>
    public int DistanceToPlayer => PlayableLocation is { } location
        ? MapUtil.MeasureDistance(new GeoCoordinate(location.lat, location.lng), mapManager.PlayerLocation)
        : int.MaxValue;

    public bool IsInRange => IsTutorialTether || DistanceToPlayer < MaxTetherDeployDistance;

    public CurrencyAmount RemoteDeployPrice => new(CurrencyType.PREMIUM, ConfigService.Read<int>(ConfigKey.Tether_RemoteDeployCost));

    public bool IsTetherInProgress => TetherTaskOp is { IsInProgress: true };

    public bool IsTetherComplete => TetherTaskOp is { IsComplete: true };

    public TimeSpan TimeRequirement => TimeSpan.FromHours(Item?.Duration ?? 0);

    public TimeSpan RemainingTime => TetherTaskOp?.Remaining ?? TimeSpan.Zero;

    /// <summary>In crystals; it falls with the time that is left.</summary>
    public int GetSkipCost()
    {
        if (IsTutorialTether)
            return ConfigService.Read<int>(ConfigKey.Tether_TutorialSkipCost);
        if (Item is not { } item || TetherTaskOp is not { IsInProgress: true } operation)
            return 0;
        return (int)Math.Ceiling(Math.Min(1, operation.Remaining / operation.Duration) * item.SkipCost);
    }

    /// <summary>Leaves an item here, for crystals when the player is far away.</summary>
    public void OnDeployTether(TetherItemData item)
    {
        if (State != TetherProgressionState.READY || (!isOfferedFree && !IsInRange && !Pay(RemoteDeployPrice)))
            return;
        isOfferedFree = false;
        Attach(item);
        AudioManager.Play("tether-deploy");
        Step(TutorialStepType.DEPLOY_TETHER);
        StartTetherIdleOperation(SimulationTime.Time);
        SpawnTetherItemAsset();
        UpdateView();
        AnalyticsService.Current.TrackActivateTether(
            IsInRange, PlayableLocation?.name ?? "", CellText, "map", TetherType.ToString(), TetherID ?? "", CandidatesText, (int)RemainingTime.TotalSeconds);
    }

    public void StartTetherIdleOperation(DateTime startTime)
    {
        Log.Info($"{LogTag}Start Tether ({TetherID}) task operation: {TimeRequirement.ToString("g", CultureInfo.InvariantCulture)}");
        Follow(new Operation("TetherTaskOp", startTime, TimeRequirement, recurring: false));
        State = TetherProgressionState.IN_PROGRESS;
        mapUI?.SetState(State, TetherTaskOp);
        OnTaskStarted?.Invoke(this);
    }

    /// <summary>What the one button of a tether does.</summary>
    public void OnActionButtonPress()
    {
        switch (State)
        {
            case TetherProgressionState.READY when AvailableTethers.Count == 0:
                CloseView();
                EventManager.TriggerEvent(new TetherListShowEvent());
                break;
            case TetherProgressionState.IN_PROGRESS:
                SkipIdleOperation();
                break;
            case TetherProgressionState.COMPLETED:
                SetReticleVisibility(false);
                ClaimTetherReward();
                break;
        }
    }

    public void ClaimTetherReward()
    {
        Log.Info($"{LogTag}({TetherID}) reward claimed");
        AnalyticsService.Current.TrackCompleteTether(
            IsInRange, PlayableLocation?.name ?? "", CellText, "map", TetherType.ToString(), TetherID ?? "", CandidatesText, (int)RemainingTime.TotalSeconds);
        List<Reward> rewards = [.. Rewards.Select(static item => new Reward(RewardType.MERGE_ITEM, item.Level, item.MergeTreeId))];
        AudioManager.Play("tether-claim");
        Step(TutorialStepType.CLAIM_TETHER_REWARD);
        EventManager.TriggerEvent(new RewardEvent(rewards, Context, RewardManager.RewardPopupType.Alternate, "Reward"));
        State = TetherProgressionState.READY;
        mapUI?.SetState(State, null);
        // Next time, the place will ask for something else.
        mapUI?.Show(TetherType.Unknown);
        if (locationEntity.Exists())
            locationEntity.RemoveModel();
        SetReticleVisibility(false);
        OnClaimed?.Invoke(this);
        CloseView();
    }

    /// <summary>Goes on with a saved tether.</summary>
    public void Load(TetherData tetherData)
    {
        (State, Rewards) = (tetherData.TetherState, tetherData.Rewards);
        if (State == TetherProgressionState.READY)
            return;
        if (tetherData.AttachedItem is { } item)
            Attach(item);
        if (State == TetherProgressionState.COMPLETED)
            TellCompletion();
        else if (tetherData.TetherTaskOpState is { IsValid: true } saved)
            Follow(new Operation(saved));
        else
            TetherTaskComplete();
        mapUI?.SetState(State, TetherTaskOp);
        SpawnTetherItemAsset();
    }

    /// <summary>Ends the run without any event. The tutorial's place goes, too.</summary>
    public void Destroy()
    {
        TetherTaskOp?.Destroy();
        if (IsTutorialTether && locationEntity.Exists())
            locationEntity.Destroy();
    }

    private string CellText => (PlayableLocation?.s2id ?? 0).ToString(CultureInfo.InvariantCulture);

    private string CandidatesText => Item?.GetRewardsCandidatesString() ?? " ";

    private void Attach(TetherItemData item)
    {
        AttachedItem = item;
        if (item.TetherItemModel is { } model)
            Initialize(model);
    }

    private void Follow(Operation operation)
    {
        TetherTaskOp = operation;
        operation.OnComplete += TetherTaskComplete;
    }

    private void SkipIdleOperation()
    {
        if (!Pay(new CurrencyAmount(CurrencyType.PREMIUM, GetSkipCost())))
            return;
        Step(TutorialStepType.SKIP_TETHER);
        TetherTaskOp?.Complete();
        TetherTaskOp?.Destroy();
        EventManager.TriggerEvent(new TetherSkipEvent());
    }

    private void TetherTaskComplete()
    {
        RollReward();
        TellCompletion();
    }

    private void TellCompletion()
    {
        Log.Info($"{LogTag}Task complete {TetherID}");
        State = TetherProgressionState.COMPLETED;
        UpdateView();
        EventManager.TriggerEvent(new TetherProgressCompleteEvent());
        mapUI?.SetState(State, null);
    }

    private void RollReward()
    {
        if (Item is not { } item)
        {
            Log.Error($"{LogTag}Unable to roll reward due to null Model");
            return;
        }

        Rewards.Clear();
        if (item.RewardDropTable1 is null)
        {
            Log.Error($"{LogTag}First reward table is missing. Unable to assign rewards.");
            return;
        }

        foreach (var table in item.RewardDropTables)
        {
            if (table.Roll() is { } odds)
                Rewards.Add(new ItemID(odds.MergeTreeID, odds.Level));
        }
    }

    private static bool Pay(CurrencyAmount price) =>
        price.Value <= 0 || (CurrencyManager.Instance?.SpendCurrency(price.Type, price.Value, Context, "", true) ?? false);

    private static void Step(TutorialStepType step) =>
        EventManager.TriggerEvent(new TutorialStepCompleteEvent(TutorialSequenceID.TETHER_SEQUENCE, step, "", ""));
}
