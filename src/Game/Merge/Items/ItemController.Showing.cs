namespace Drennic.Merge;

// Keeps the view up to date, and reacts to touches.
public sealed partial class ItemController
{
    private readonly Subscriptions subscriptions = new();
    private CompanionMissionView? companionMissionView;

    public override void BindView(ItemView view)
    {
        base.BindView(view);
        view.OnCollisionWithTile += OnCollisionWithTile;
        view.OnTap += OnTap;
        view.OnHoverEnter += OnHoverEnter;
        view.OnHoverExit += OnHoverExit;
        view.OnCollidingWithUI += OnCollidingWithUI;
        view.OnPointerUp += OnPointerUp;
        view.OnDragStart += OnDragStart;
        ConfigureView(null, TileStatus.HIDDEN);
    }

    /// <summary>Subscribes to the events that concern all items.</summary>
    public void Bind()
    {
        subscriptions.Add<MergeSetProducersCanRunOutEvent>(e => producersCanRunOut = e.ProducersCanRunOut);
        subscriptions.Add<MergeToggleBubblesPoppableEvent>(e => bubbleCanPop = e.BubblesCanPop);
    }

    public void UnBind()
    {
        subscriptions.End();
        if (View is not { } view)
            return;
        view.OnCollisionWithTile -= OnCollisionWithTile;
        view.OnTap -= OnTap;
        view.OnHoverEnter -= OnHoverEnter;
        view.OnHoverExit -= OnHoverExit;
        view.OnCollidingWithUI -= OnCollidingWithUI;
        view.OnPointerUp -= OnPointerUp;
        view.OnDragStart -= OnDragStart;
    }

    private void OnTap() => EventManager.TriggerEvent(new MergeItemTapEvent(this));

    private void OnDragStart() => EventManager.TriggerEvent(new MergeItemDeselectEvent());

    private void OnHoverEnter(Vector2Int tile) => EventManager.TriggerEvent(new MergeItemHoverEvent(this, tile));

    private void OnHoverExit(Vector2Int tile) => EventManager.TriggerEvent(new MergeItemHoverEndEvent(this, tile));

    private void OnCollisionWithTile(Vector2Int tile) => EventManager.TriggerEvent(new MergeItemCollisionEvent(this, tile));

    private void OnCollidingWithUI(CompanionMissionView? widget) => companionMissionView = widget;

    /// <summary>The companion mission comes first, because the item may be merged or moved as soon as it is dropped on a tile.</summary>
    private void OnPointerUp(PointerEvent pointer)
    {
        if (OfferToCompanionMission())
            View.ForgetDrag();
        else
            View.DropOnTile();
        EventManager.TriggerEvent(new MergeItemPointerUpEvent());
    }

    /// <summary>Hands the item in as if it had been dropped on the widget.</summary>
    public bool ForceItemToCompanionMission(CompanionMissionView widget)
    {
        companionMissionView = widget;
        return OfferToCompanionMission();
    }

    private bool OfferToCompanionMission()
    {
        if (Model is not { } item || IsBubble || companionMissionView is null
            || item.IsChest && ChestUnlockStatus != ChestUnlockingStatus.ChestStatusLocked
            || !companionMissionView.AddItem(item))
            return false;

        companionMissionView = null;
        Clear(resetStartPosition: true);
        EventManager.TriggerEvent(new MergeGridUpdateRequestEvent(false));
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        return true;
    }

    /// <summary>Lands on its tile.</summary>
    public void Drop() => View?.PlayDropAnimation();

    /// <summary>Shows that the item has just been created by a merge.</summary>
    public void Merge()
    {
        View?.SetItemLocked(false);
        View?.PlayMergeAnimation();
        View?.PlayMergeAudio();
    }

    /// <summary>Stops the animations of an item on a tile that is not open.</summary>
    public void ShowLockedEffect()
    {
        View?.StopHexParticleEffect();
        View?.PauseStatusEffectPulse();
        View?.ShowEnergyIcon(false);
    }

    public void CheckIfShouldShowGeneratorBackground(TileStatus tileStatus)
    {
        if (tileStatus == TileStatus.DEFAULT && UsesGeneratorBackground)
            View?.RenderItemBackground(View.GeneratorBackground, true);
    }

    public void PlayProducerReadyEffectIfNeeded()
    {
        if (Model is not { IsGenerator: true } item || View is null)
            return;

        if (IsChestUnlocked)
        {
            View.ShowChestUnlockedEffect();
        }
        else if (item.IsTypeOfProducer && HasProducedItems || item.IsBox || item.IsAutoProducer && HasAutoProducedItems)
        {
            View.PlayHexParticleEffect();
            View.PlayStatusEffectPulse();
        }
    }

    public void ShowNoEnergyEffect(int gridLength) => View?.ShowNoEnergyEffect(CalculateTapEffectXPosCondition(gridLength));

    /// <param name="gridLength">How many columns the board has.</param>
    /// <param name="atPointer">Shows the message where the player has just tapped, not over this item.</param>
    public void ShowBoardFullEffect(int gridLength, bool atPointer = false)
    {
        View?.ShowBoardFullEffect(CalculateTapEffectXPosCondition(gridLength), atPointer);
        EventManager.TriggerEvent(new MergeGridFullEvent());
    }

    /// <summary>Shows that it has no items at the moment.</summary>
    public void ShowEmptyEffect() => View?.ShakeHead();

    public void ShowChestUnlockingEffect(int gridLength) => View?.ShowChestUnlockingEffect(CalculateTapEffectXPosCondition(gridLength));

    public void ShowChestUnlockDisabledEffect(int gridLength) =>
        View?.ShowChestUnlockDisabledEffect(CalculateTapEffectXPosCondition(gridLength));

    public void ShowChestUnlockStartEffect() => View?.ShowChestUnlockStartEffect();

    /// <summary>2 at the right edge of the board, 1 at the left one, 0 between: messages lean inwards.</summary>
    private int CalculateTapEffectXPosCondition(int gridLength) =>
        GridPosition.X == gridLength - 1 ? 2 : GridPosition.X == 0 ? 1 : 0;

    private void ConfigureView(TileController? tileOfOrigin, TileStatus tileStatus)
    {
        if (Model is not { } item)
        {
            Clear(resetStartPosition: true);
            return;
        }

        if (View is null)
            return;

        View.HideMatchEffect();
        // A tree with a single level has no maximum to show.
        View.ShowMaxLevelIcon(item is { IsMaxLevel: true, Level: > 1 });
        ShowStock(item);
        SetSprite(tileOfOrigin);
        if (IsBubble)
            View.ShowBubbleEffect();
        View.StopHexParticleEffect();
        View.PauseStatusEffectPulse();
        PlayProducerReadyEffectIfNeeded();
        CheckIfShouldShowGeneratorBackground(tileStatus);
    }

    private void ShowStock(ItemModel item)
    {
        if (item.IsTypeOfProducer)
        {
            if (HasProducedItems)
                ShowEnergyIcon(!item.DoesNotRequireEnergy);
            else
                ShowCooldownTimer();
            return;
        }

        View.ShowEnergyIcon(item.IsTempGen);
        if (IsChestUnlocking && ItemGenerationOp is { } unlocking)
            View.StartCooldownTimer(item.ChestUnlockSeconds, (float)unlocking.Elapsed.TotalSeconds);
        else
            View.StopCooldownTimer();
    }

    private void SetSprite(TileController? tileOfOrigin)
    {
        if (View is null || Model is not { } item)
        {
            Log.Warning($"View {View} or Model {Model} is null");
            return;
        }

        View.Level = item.Level;
        View.SetSprite(item);
        View.Owner.Active = true;
        if (View.AwaitingSpawnAnimation)
        {
            View.PlaySpawnFromPointer();
        }
        else if (tileOfOrigin?.View is { } origin && View.Owner.IsActiveInScene)
        {
            View.SetInitialParent();
            View.PlaySpawnAnimation(origin.GetSpawnPosition());
        }
    }

    private void ShowEnergyIcon(bool show)
    {
        if (View is null || !HasProducedItems)
            return;
        View.StopCooldownTimer();
        View.ShowEnergyIcon(show);
    }

    /// <summary>Shows how long an empty producer still has to refill.</summary>
    private void ShowCooldownTimer()
    {
        if (View is null || HasProducedItems || Model is not { } item || ItemGenerationOp is not { } refill)
            return;

        View.StopHexParticleEffect();
        View.PauseStatusEffectPulse();
        View.ShowEnergyIcon(false);
        View.StartCooldownTimer(item.ProducerCooldownMilliseconds / 1000f, (float)refill.Elapsed.TotalSeconds);
        if (!item.IsProducer)
            return;
        EventManager.TriggerEvent(new MergeSaveGridEvent(0));
        EventManager.TriggerEvent(new MergeGridProducerEmptyEvent(this));
    }
}
