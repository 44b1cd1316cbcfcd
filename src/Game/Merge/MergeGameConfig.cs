namespace Drennic.Merge;

/// <summary>The tuning of the merge board. Times, prices and capacities; ranges are pairs of lowest and highest.</summary>
public sealed class MergeGameConfig : JsonConfigObject
{
    private static readonly MergeGameConfig untuned = new();

    /// <summary>The tuning in use: the published one, or else the authored one.</summary>
    public static MergeGameConfig Current => GameParameters.Current.MergeGameConfig ?? untuned;

    /// <summary>What a burst bubble leaves behind.</summary>
    public string BubbleBurstItem { get; set; } = "progression_1";
    public string BubbleBurstItemForEndGame { get; set; } = "xp_1";
    public int BubbleBurstTimeSeconds { get; set; } = 60;
    public string BubbleBuyCurrency { get; set; } = "PREMIUM";

    /// <summary>Idle time before a hint shows two items that merge.</summary>
    public int InactiveTimeoutSec { get; set; } = 5;
    public bool EnableItemNudge { get; set; }
    public bool EnableGlitchEffect { get; set; }

    public string DefaultSpeedupCurrency { get; set; } = "PREMIUM";
    public int AutoGeneratorTimeInMilliseconds { get; set; } = 500;

    public int ItemStorageStartingCapacity { get; set; } = 4;
    public List<int> ItemStorageUnlockSlotPrice { get; set; } = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

    public List<Vector2> DefaultEVRanges { get; set; } = [new(2, 11), new(4, 20), new(8, 36)];
    public List<Vector2> EndGameEVRanges { get; set; } = [new(2, 11), new(4, 20), new(8, 36)];
    public List<float> GeneratorSelectionChanceValues { get; set; } = [1, 0.2f, 0.2f];
    public int DefaultMergeTaskQueueSize { get; set; } = 3;
    public int EndGameMergeTaskQueueSize { get; set; } = 3;
    public int TaskItemRequirementMax { get; set; } = 3;
    public List<Vector2> TaskItemEVSelectionDistribution { get; set; } = [new(0.33f, 0.7f), new(0.5f, 0.7f)];

    /// <summary>The currency that a setting names, or premium when there is none of that name.</summary>
    public static CurrencyType ParseCurrency(string name)
    {
        if (Enum.TryParse<CurrencyType>(name, out var currency))
            return currency;
        Log.Warning($"There is no currency [{name}]. Using fallback of Premium.");
        return CurrencyType.PREMIUM;
    }
}
