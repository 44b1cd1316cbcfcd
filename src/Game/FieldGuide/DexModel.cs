namespace Nimbara.UI.Dex;

/// <summary>The species in the field guide, and the rewards of research.</summary>
public sealed class DexModel : Model
{
    public CreatureModelCollection CreatureModelCollection => CreatureManager.Instance!.CreatureCollection;

    public required CreatureResearchRewardModel CreatureResearchRewardModel { get; init; }

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static DexModel Load() => new() { CreatureResearchRewardModel = Definitions.Read<CreatureResearchRewardModel>("research/level-rewards") };
}
