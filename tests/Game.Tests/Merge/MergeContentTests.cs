using Drennic.Merge;
using Nimbara.Rewards;

namespace Nimbara.Game.Tests.Merge;

public sealed class MergeContentTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void LeavesNoPlayerAtADeadEnd() => Assert.Empty(MergeContentRules.FindFaults(MergeContent.Load()));

    [Fact]
    public void DescribesEveryUpgrade() => Assert.Equal(
        Enum.GetValues<UpgradeId>().Where(id => id != UpgradeId.NONE),
        Definitions.Read<UpgradesModel>("progression/upgrades").Upgrades.Select(upgrade => upgrade.UpgradeID));
}
