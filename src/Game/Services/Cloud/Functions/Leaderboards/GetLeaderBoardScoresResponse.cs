using System.Globalization;
using System.Text;
using System.Text.Json.Serialization;

namespace Nimbara.CloudFunctions.Leaderboards;

/// <summary>The scores of a group, cycle by cycle.</summary>
public sealed class GetLeaderBoardScoresResponse
{
    public bool OperationSuccessful { get; set; }

    /// <summary>The one that runs.</summary>
    public string CurrentCycleID { get; set; } = "";

    /// <summary>In milliseconds since 1970.</summary>
    [JsonPropertyName("CurrentCycleEnd")]
    public long CurrentCycleEndTimestamp { get; set; }

    /// <summary>In UTC.</summary>
    [JsonIgnore]
    public DateTime CurrentCycleEnd => DateTimeOffset.FromUnixTimeMilliseconds(CurrentCycleEndTimestamp).UtcDateTime;

    public List<ScoresHistory> ScoresHistory { get; set; } = [];

    /// <summary>Null when the cycle is not known.</summary>
    public List<LeaderboardEntry>? GetPlayerScoresForCycleId(string cycleId)
    {
        if (ScoresHistory.Find(cycle => cycle.CycleID == cycleId) is { } found)
            return found.PlayerScores;
        Log.Warning($"Returning null for player scores for cycle with id {cycleId}. No cycle with that id found");
        return null;
    }

    public List<LeaderboardEntry>? GetCurrentPlayerScores() => GetPlayerScoresForCycleId(CurrentCycleID);

    public override string ToString()
    {
        var text = new StringBuilder($"Operation Successful: {OperationSuccessful}\nCurrent Cycle ID: {CurrentCycleID}\nScores History:\n");
        foreach (var cycle in ScoresHistory)
        {
            text.Append(CultureInfo.InvariantCulture, $"\tCycle ID: {cycle.CycleID}\n\tPlayer Scores:\n");
            foreach (var entry in cycle.PlayerScores)
                text.Append(CultureInfo.InvariantCulture, $"\t\tPlayer Name: {entry.PlayerName}\n\t\tScore: {entry.Score}\n");
        }

        return text.ToString();
    }
}

/// <summary>What everybody in a group scored in one cycle.</summary>
public sealed class ScoresHistory
{
    public string CycleID { get; set; } = "";

    public List<LeaderboardEntry> PlayerScores { get; set; } = [];
}
