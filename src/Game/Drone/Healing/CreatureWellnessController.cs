using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureWellness;

/// <summary>
/// One healing flight: each scanned target takes wellies and gives health. It ends when the creature is well, when the
/// wellies run out, or when the drone has to go.
/// </summary>
public sealed class CreatureWellnessController : Controller<CreatureWellnessModel, CreatureWellnessView>
{
    private const string LogTag = "<color=grey>CreatureWellness</color>: ";

    private readonly Subscriptions subscriptions = new();
    private CreatureHealthView creatureHealthView = null!;

    /// <summary>The creature's level when the drone arrived.</summary>
    private int previousHealth;

    /// <summary>Health that is paid for and saved, and still on its way to the bars.</summary>
    private readonly Queue<int> gifts = [];

    /// <summary>The rewards of this healing; null until they have been given.</summary>
    private List<Reward>? rewards;

    private int welliesInFlight;
    private int healingsUnderWay;
    private bool isCured;
    private bool isOutOfWellies;
    private bool isScanningFinished;
    private bool isOver;

    public CreatureController SelectedCreature { get; private set; } = null!;

    private static int CostPerScan => GameParameters.Current.CreatureWellnessConfig.WelliesSpentPerTargetScan;

    private static float Balance => CurrencyManager.BalanceOf(CurrencyType.WELLNESS);

    private CreatureHealth Health => SelectedCreature.CreatureHealth;

    public void Configure(CreatureController creature, CreatureWellnessView view, CreatureHealthView healthView, bool isInTutorial)
    {
        (SelectedCreature, creatureHealthView, previousHealth) = (creature, healthView, creature.CreatureHealth.Health);
        view.Configure(creature.View, isInTutorial, creature.CreatureHealth);
        BindView(view);
    }

    public override void BindView(CreatureWellnessView view)
    {
        base.BindView(view);
        subscriptions.Add<CreatureTargetScannedEvent>(OnTargetScanned);
        subscriptions.Add<CreatureScanningFinishedEvent>(OnScanningFinished);
        view.OnCreatureHealed += End;
        creatureHealthView.OnHealthViewUpdated += GoOnOrLeave;
        Health.OnHealthFull += OnHealthFull;
    }

    public void Destroy()
    {
        isOver = true;
        subscriptions.End();
        View.OnCreatureHealed -= End;
        creatureHealthView.OnHealthViewUpdated -= GoOnOrLeave;
        Health.OnHealthFull -= OnHealthFull;
        TakeGifts();
    }

    private void OnTargetScanned(CreatureTargetScannedEvent e)
    {
        var target = e.ScannedTarget.Owner;
        var cost = CostPerScan;
        // Wellies in flight are spent already.
        if (isCured || Balance - welliesInFlight < cost)
        {
            target.Destroy();
            isOutOfWellies = true;
            GoOnOrLeave();
            return;
        }

        e.SpawnNextTarget?.Invoke();
        healingsUnderWay++;
        welliesInFlight += cost;
        var missing = cost;
        View.FlyWelliesTowardsCreature(target, cost, () =>
        {
            welliesInFlight--;
            if (isOver)
                return;
            // What arrives after the cure is not spent.
            if (!isCured)
                EventManager.TriggerEvent(new CreatureWellnessOnWellyConsumedEvent(1));
            if (--missing > 0)
                return;
            if (isCured)
                FinishHealing();
            else
                Heal(target, cost);
            target.Destroy();
        });
    }

    private void Heal(SceneObject target, int wellies)
    {
        gifts.Enqueue(Model.GetHealScorePerScan() * wellies);
        // The wellies are gone from the board, so their effect is saved at once, before the player has seen it.
        var expected = Health.After(gifts);
        SelectedCreature.UpdateWellnessState(expected);
        if (!expected.IsCreatureSick)
            GiveRewards(expected);

        var place = target.Position;
        EventManager.TriggerEvent(new CreatureScanningPulseEffectEvent(place));
        View.MoveFloatingScoreText(place, creatureHealthView.Element, Model.GetHealScorePerScan(), () =>
        {
            if (!isOver && !isCured && gifts.TryDequeue(out var gift))
                creatureHealthView.UpdateCreaturesHealth(gift);
        });
        var reward = Model.CreatureWellnessRewardForScanningEachNode;
        EventManager.TriggerEvent(new RewardEvent(reward));
        View.PlayRewardToCurrencyLocationAnimation(place, reward, FinishHealing);
    }

    private void FinishHealing()
    {
        healingsUnderWay--;
        if (isScanningFinished)
            EndWhenDone();
    }

    /// <summary>Ends the flight if there are not enough wellies for another target.</summary>
    private void GoOnOrLeave()
    {
        if (welliesInFlight == 0 && !isCured && (isOutOfWellies || Balance < CostPerScan))
            EventManager.TriggerEvent(new CreatureWellnessExitHealingEvent(false));
    }

    private void OnHealthFull(bool isFull)
    {
        isCured = true;
        if (!isOver)
            EventManager.TriggerEvent(new CreatureWellnessExitHealingEvent(true));
    }

    private void OnScanningFinished(CreatureScanningFinishedEvent e)
    {
        if (e.IsCanceledForcefully)
        {
            View.OnHealingComplete();
        }
        else
        {
            isScanningFinished = true;
            EndWhenDone();
        }

        EventManager.TriggerEvent(new TutorialStepCompleteEvent(TutorialSequenceID.WELLNESS_GAME_SEQUENCE, TutorialStepType.CREATURE_WELLNESS_FINISHED));
    }

    private void EndWhenDone()
    {
        if (healingsUnderWay == 0)
            End(Health);
    }

    private void End(CreatureHealth health)
    {
        if (isOver)
            return;
        isOver = true;
        TakeGifts();
        SelectedCreature.UpdateWellnessState();
        GiveRewards(health);
        View.ExitHealing();
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.MAPMODE, true));
        EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP));
        EventManager.TriggerEvent(new RewardEvent(rewards, rewardPopupType: RewardManager.RewardPopupType.Alternate) { IsGranted = true });
        EventManager.TriggerEvent(new CreatureWellnessOnCreatureHealedEvent(health.NumberOfWelliesCreatureHas, SelectedCreature.CreatureType));
    }

    /// <summary>Adds the health that was still on its way to the bars.</summary>
    private void TakeGifts()
    {
        while (gifts.TryDequeue(out var gift))
        {
            if (Health.IsCreatureSick)
                Health.OnWelliesGivenToTheCreature(gift);
        }
    }

    /// <summary>Gives the rewards, once for each healing.</summary>
    [MemberNotNull(nameof(rewards))]
    private void GiveRewards(CreatureHealth health)
    {
        if (rewards is not null)
            return;
        rewards = [.. RollBonus(health), .. RollLevel(health)];
        EventManager.TriggerEvent(new RewardEvent(rewards));
    }

    /// <summary>The bonus for the highest level that was filled.</summary>
    private IEnumerable<Reward> RollBonus(CreatureHealth health)
    {
        if (health.Health <= previousHealth && health.IsCreatureSick)
        {
            Log.Info($"{LogTag} Health node is not filled completely. Not giving bonus reward");
            return [];
        }

        var filled = health.IsCreatureSick ? health.Health - 1 : health.Health;
        if (Model.CreatureWellnessDropTableModel.TryToGetAllDropTablesForBonusReward(filled, out var tables))
            return Roll(tables.DropTables);
        Log.Warning($"{LogTag} No bonus reward drop table exists for health {filled}, not rewarding items");
        return [];
    }

    private IEnumerable<Reward> RollLevel(CreatureHealth health)
    {
        if (Model.CreatureWellnessDropTableModel.TryToGetAllDropTablesForSicknessTier(health.Health, out var tables))
            return Roll(tables.DropTables);
        Log.Warning($"{LogTag} No drop table exists for sickness tier {health.Health}, not rewarding items");
        return [];
    }

    private static IEnumerable<Reward> Roll(List<DropTableModel> tables) => tables.Select(static table => table.Roll()).OfType<ItemOdds>()
        .Select(static item => new Reward(RewardType.MERGE_ITEM, item.Level, item.MergeTreeID));
}
