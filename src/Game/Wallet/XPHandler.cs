namespace Nimbara.Rewards;

/// <summary>Converts experience into levels, with a table of the experience that each level needs.</summary>
public sealed class XPHandler
{
    /// <summary>Used until a published table arrives, or when none does.</summary>
    internal const string BuiltInTable = "merge/experience";

    private const string LogTag = CurrencyManager.LOG_TAG;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>By level, from 1. A published table takes the place of the built-in one.</summary>
    private IReadOnlyDictionary<int, int> gaps;

    public XPHandler(LevelRewardsModel levelRewards)
    {
        LevelRewards = levelRewards;
        gaps = Assets.TryLoad<string>(BuiltInTable, out var builtIn) && Parse(builtIn) is { } table ? table : new Dictionary<int, int>();
        InitGapTableTask = FetchGapTable();
    }

    public LevelRewardsModel LevelRewards { get; }

    /// <summary>Completes even when nothing could be fetched.</summary>
    public Task InitGapTableTask { get; }

    public bool IsReady() => InitGapTableTask.IsCompleted && gaps.Count > 0;

    /// <summary>The experience needed from the previous level to this one.</summary>
    public int GetXPGap(int level)
    {
        if (gaps.TryGetValue(level, out var gap))
            return gap;
        Log.Warning($"{LogTag} No xp gap for level {level} found");
        return 0;
    }

    public int GetLevelFromXP(int xp)
    {
        var level = 0;
        for (var sum = 0; level < gaps.Count; level++)
        {
            sum += GetXPGap(level + 1);
            if (xp < sum)
                break;
        }

        return level;
    }

    /// <summary>The experience at which a level begins.</summary>
    public int XPRequiredForLevel(int level)
    {
        var last = level < 1 ? gaps.Count : Math.Min(level, gaps.Count);
        var sum = 0;
        for (var at = 1; at <= last; at++)
            sum += GetXPGap(at);
        return sum;
    }

    /// <summary>The experience that a level's progress corresponds to.</summary>
    public int XPGapProgress(int level, float progress) => ShareOf(GetXPGap(level), progress);

    /// <summary>Raises an event for every level that a gain will cross, and tells where it will end.</summary>
    public (float Progress, int NewLevel, int GapToNextLevel) CheckForLevelUp(int currentXP, int increase)
    {
        var total = currentXP + increase;
        var newLevel = GetLevelFromXP(total);
        for (var level = GetLevelFromXP(currentXP) + 1; level <= newLevel; level++)
        {
            if (!TryGetLevelReward(level, out var reward))
            {
                Log.Warning($"{LogTag} Unable to find level reward for {level}");
                continue;
            }

            AnalyticsService.Current.TrackLevelUp(level);
            EventManager.TriggerEvent(new LevelUpEvent(level, reward));
        }

        // There is no gap after the last level. With a longer table, the next level will begin at its start.
        var gap = newLevel < gaps.Count ? GetXPGap(newLevel + 1) : 0;
        var progress = gap == 0 ? 0 : (total - XPRequiredForLevel(newLevel)) / (float)gap;
        Log.Info($"{LogTag} progress to next level ({newLevel + 1}) = {progress}");
        return (progress, newLevel, gap);
    }

    /// <summary>
    /// If a new table needs a different amount of experience, the player keeps their level and relative progress: no level is lost,
    /// and none is reached twice.
    /// </summary>
    public (bool Changed, int NormalizedXP, int NewGapToNextLevel) NormalizeGapTable(
        int currentXP, float progress, int currentLevel, int gapToNextLevel)
    {
        // A table that ends before the player's level says nothing about it.
        if (currentLevel < 1 || currentLevel > gaps.Count)
            return (false, currentXP, gapToNextLevel);
        var newGap = currentLevel < gaps.Count ? GetXPGap(currentLevel + 1) : 0;
        return newGap == gapToNextLevel && GetLevelFromXP(currentXP) == currentLevel
            ? (false, currentXP, gapToNextLevel)
            : (true, XPRequiredForLevel(currentLevel) + ShareOf(newGap, progress), newGap);
    }

    public bool TryGetLevelReward(int level, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out RewardModel? reward) =>
        LevelRewards.TryGetLevelReward(level, out reward);

    /// <summary>The small addition makes up for the fraction's rounding.</summary>
    private static int ShareOf(int gap, float progress) => (int)Math.Floor(gap * (double)progress + 0.01);

    private async Task FetchGapTable()
    {
        var address = ConfigService.Read<string>(ConfigKey.XPGapTableURL);
        if (string.IsNullOrEmpty(address))
            return;

        var answer = await Web.Get(address, patience);
        if (answer.Outcome != WebOutcome.Success)
            Log.Warning($"{LogTag} XP Gap Table file not found at URL {address}. Will default to fallback.\n{answer.Error}");
        else if (Parse(answer.Text) is { } table)
            gaps = table;
        else
            Log.Warning($"{LogTag} Gap Table EMPTY");
    }

    /// <summary>Null when there is no usable row.</summary>
    private static Dictionary<int, int>? Parse(string csv)
    {
        try
        {
            var table = CsvUtils.ParseCsvToDictionary<int, int>(csv, hasHeader: true);
            Log.Info($"{LogTag} Gap Table [Count: {table.Count}]");
            return table.Count > 0 ? table : null;
        }
        catch (ArgumentException exception)
        {
            Log.Warning($"{LogTag} The gap table cannot be read: {exception.Message}");
            return null;
        }
    }
}
