namespace Nimbara.UI.Dex;

/// <summary>What the field guide tells about, and what research gives.</summary>
public sealed class DexModel : Model
{
    public CreatureModelCollection CreatureModelCollection => CreatureManager.Instance!.CreatureCollection;

    public required CreatureResearchRewardModel CreatureResearchRewardModel { get; init; }

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static DexModel Load() => new() { CreatureResearchRewardModel = Definitions.Read<CreatureResearchRewardModel>("research/level-rewards") };
}
