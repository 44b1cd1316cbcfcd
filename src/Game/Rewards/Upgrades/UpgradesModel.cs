using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Rewards;

/// <summary>All upgrades that exist.</summary>
public sealed class UpgradesModel
{
    public IReadOnlyList<Upgrade> Upgrades { get; init; } = [];

    /// <summary>By the name of its id, whatever the case.</summary>
    public bool TryGetUpgrade(string? id, [NotNullWhen(true)] out Upgrade? upgrade)
    {
        upgrade = null;
        return Enum.TryParse<UpgradeId>(id, ignoreCase: true, out var upgradeId) && TryGetUpgrade(upgradeId, out upgrade);
    }

    public bool TryGetUpgrade(UpgradeId id, [NotNullWhen(true)] out Upgrade? upgrade)
    {
        upgrade = Upgrades.FirstOrDefault(candidate => candidate.UpgradeID == id);
        return upgrade is not null;
    }
}
