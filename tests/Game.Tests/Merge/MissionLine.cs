using Drennic.Currency;
using Drennic.Events;
using Nimbara.Rewards;
using Nimbara.Story;
using Nimbara.Tasks;

namespace Nimbara.Game.Tests.Merge;

/// <summary>The missions of the first chapter one after the other, without anybody who talks about them.</summary>
internal sealed class MissionLine
{
    /// <summary>The first one asks for nothing and only greets the player.</summary>
    public int CompletedMissions { get; private set; } = 1;

    private List<Mission> Missions => field ??= Definitions.Read<Chapter>("story/missions").Missions;

    private bool IsOver => CompletedMissions == Missions.Count;

    /// <summary>Tells what the player is at, as when the game starts.</summary>
    public void Announce(bool isNew)
    {
        EventManager.TriggerEvent(new CoreSetEndOfContentReachedEvent(IsOver));
        if (IsOver)
            return;
        var mission = Missions[CompletedMissions];
        EventManager.TriggerEvent(new CoreMissionStartedEvent(
            mission.ToModel(), new MissionState { MissionID = mission.MissionID, Status = isNew ? StoryStateEnum.NEW : StoryStateEnum.IN_PROGRESS }));
    }

    /// <summary>Pays for the mission when the player can, and starts the next one.</summary>
    public bool TryComplete(CurrencyManager wallet)
    {
        if (IsOver || !wallet.CanPurchase(Missions[CompletedMissions].Requirement))
            return false;
        var mission = Missions[CompletedMissions++];
        wallet.SpendCurrency(mission.Requirement, "mission", mission.MissionID, showPopUpIfPurchaseFails: false);
        EventManager.TriggerEvent(new RewardEvent(mission.Rewards.MissionRewards, "mission"));
        Announce(isNew: true);
        return true;
    }

    private sealed record Chapter(List<Mission> Missions);

    private sealed class Mission
    {
        public string MissionID { get; init; } = "";
        public string MissionName { get; init; } = "";
        public string Description { get; init; } = "";
        public CurrencyAmount Requirement { get; init; }
        public int TaskGenerationLimit { get; init; }
        public int TaskQueueSize { get; init; }
        public List<Vector2> EVRanges { get; init; } = [];
        public List<MergeTaskState> TaskOverrides { get; init; } = [];
        public Winnings Rewards { get; init; } = new();

        public MissionModel ToModel() => new()
        {
            MissionID = MissionID,
            Requirement = Requirement,
            TaskGenerationLimit = TaskGenerationLimit,
            TaskQueueSize = TaskQueueSize,
            EVRanges = EVRanges,
            TaskOverrides = TaskOverrides,
        };
    }

    private sealed class Winnings
    {
        public string? NextMission { get; init; }
        public List<Reward> MissionRewards { get; init; } = [];
    }
}
