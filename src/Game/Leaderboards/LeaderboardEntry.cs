using System.Globalization;

namespace Nimbara.Leaderboards;

/// <summary>A player's score as the cloud tells it.</summary>
public sealed class LeaderboardEntry
{
    public string PlayerName { get; set; } = "";

    public float Score { get; set; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"PlayerID: {PlayerName}, Score: {Score}");
}
