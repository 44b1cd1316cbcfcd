namespace Nimbara.Story;

/// <summary>A mission as it was authored.</summary>
public sealed class MissionModel : Model
{
    /// <summary>The id of its chapter, "_" and a name within it.</summary>
    public string MissionID { get; init; } = "";

    public string MissionName { get; init; } = "";

    /// <summary>Said by the host in the mission's pop-up.</summary>
    public string Description { get; init; } = "";

    /// <summary>Who asks for it.</summary>
    public CharacterModel? HostCharacter { get; init; }

    /// <summary>Played when it starts.</summary>
    public CutsceneModel? IntroCutscene { get; init; }

    /// <summary>Played when it is complete, before the rewards.</summary>
    public CutsceneModel? OutroCutscene { get; init; }

    public StoryReward Rewards { get; init; } = new();

    /// <summary>While cut-scenes are off, the next mission does not start automatically after this one.</summary>
    public bool ManualStart { get; init; }

    public MissionType MissionType { get; init; }

    /// <summary>Merge trees whose producers tasks are made for, besides those that the player owns.</summary>
    public WeightedList<MergeTreeModel> PreferredMergeTrees { get; init; } = new();

    /// <summary>What the player must own to complete it. A mission that asks for nothing makes no merge tasks.</summary>
    public CurrencyAmount Requirement { get; init; }

    /// <summary>Tasks that come first when the mission starts.</summary>
    public List<MergeTaskState> TaskOverrides { get; init; } = [];

    /// <summary>The ranges for the value of a task; empty for the usual ones.</summary>
    public List<Vector2> EVRanges { get; init; } = [];

    /// <summary>How many tasks the mission makes in all; -1 for no limit.</summary>
    public int TaskGenerationLimit { get; init; }

    /// <summary>0 for the usual number.</summary>
    public int TaskQueueSize { get; init; }

    /// <summary>Whether it is highlighted among the missions of its chapter, with the picture of its last reward.</summary>
    public bool IsSpecial { get; init; }

    /// <summary>Only the first one counts.</summary>
    public List<CompanionMissionRequirement> CompanionMissionRequirements { get; init; } = [];

    public bool ReplaceItemsUponCompanionMissionCompletion { get; init; } = true;

    public string[] AdditionalMergeTreeIdsToReplace { get; init; } = [];

    public ItemModel? ItemToReplaceMissionItemsWith { get; init; }

    public int GetCompanionMissionItemTotal() => CompanionMissionRequirements.Sum(requirement => requirement.Count);
}
