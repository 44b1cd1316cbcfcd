namespace Nimbara.Maps.POI;

// Where a tether is seen: at its place on the map, in the place's pop-up and in the list.
public sealed partial class TetherController
{
    private PlayableLocationEntity? locationEntity;
    public PlayableLocation? PlayableLocation { get; private set; }

    /// <summary>Null while the place is off the map.</summary>
    private TetherMapUI? mapUI { get => field.Exists() ? field : null; set; }

    /// <summary>Marks the place on the map.</summary>
    public SceneObject? Pin => mapUI?.ReadyState;

    /// <summary>Null once its pop-up is gone.</summary>
    private TetherLocationView? locationView { get => field.Exists() ? field : null; set; }

    private TetherListUnitView? listView { get => field.Exists() ? field : null; set; }

    /// <summary>What the pop-up says is free stays free, even if the player has moved out of reach since.</summary>
    private bool isOfferedFree;

    /// <summary>Binds the tether to the point's entity and its marker; a run goes on.</summary>
    public void AttachToLocation(PlayableLocationEntity entity)
    {
        (locationEntity, PlayableLocation) = (entity, entity.playableLocation);
        mapUI = entity.Owner.GetInChildren<TetherMapUI>(includeInactive: true);
        mapUI?.Show(TetherType);
        ShowOnMap();
        entity.Owner.Active = true;
        if (State is TetherProgressionState.IN_PROGRESS or TetherProgressionState.COMPLETED)
            SpawnTetherItemAsset();
    }

    /// <summary>To be called whenever the map is shown, because its countdowns stand still meanwhile.</summary>
    public void ShowOnMap() => mapUI?.SetState(State, TetherTaskOp);

    public void BindView(TetherLocationView view)
    {
        locationView = view;
        UpdateView();
    }

    public void BindView(TetherListUnitView view)
    {
        listView = view;
        UpdateView();
    }

    /// <summary>Closes the pop-up of its place, if that is open.</summary>
    public void CloseView()
    {
        if (locationView is not { } view)
            return;
        SetReticleVisibility(false);
        locationView = null;
        view.CloseButtonAction();
    }

    public void SetReticleVisibility(bool visible) => mapUI?.SetReticleVisibility(visible, TetherType);

    private void SpawnTetherItemAsset()
    {
        if (Item is not { } item)
        {
            Log.Error($"{LogTag}Unable to spawn tether item asset, Model is null.");
            return;
        }

        if (!locationEntity.Exists())
        {
            Log.Error($"{LogTag}Unable to spawn tether item asset, playableLocationEntity is null.");
            return;
        }

        if (Assets.Build(item.ModelReference) is not { } model)
            return;
        locationEntity.RemoveModel();
        locationEntity.SpawnModel(model);
        if (model.GetInChildren<TetherBeam>(includeInactive: true) is { } beam)
            beam.SetLineColour(item.TetherBeamColour);
        else
            Log.Error("Missing TetherBeam component on spawned tether");
    }

    private void UpdateView()
    {
        locationView?.Configure(TetherType, LocationTitle);
        switch (State)
        {
            case TetherProgressionState.COMPLETED:
                locationView?.ConfigureCompleteView(Rewards, OnActionButtonPress);
                listView?.ConfigureCompleteView(OnActionButtonPress, AttachedItem);
                break;
            case TetherProgressionState.IN_PROGRESS:
                locationView?.ConfigureProgressView(TimeRequirement, RemainingTime, GetSkipCost, OnActionButtonPress, Item?.GetRewardOdds());
                listView?.ConfigureProgressView(TimeRequirement, RemainingTime, GetSkipCost, OnActionButtonPress, AttachedItem);
                break;
            default:
                isOfferedFree = locationView is not null && IsInRange;
                locationView?.ConfigureReadyView(AvailableTethers, OnDeployTether, isOfferedFree, RemoteDeployPrice, OnActionButtonPress);
                break;
        }
    }
}
