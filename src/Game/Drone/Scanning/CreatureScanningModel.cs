using System.Diagnostics.CodeAnalysis;

namespace Nimbara.CreatureResearch;

/// <summary>The content and the look of scanning games.</summary>
public sealed class CreatureScanningModel : Model
{
    public Color ResearchReticleFillColor { get; init; } = new(1, 0, 1);

    public Color WellnessRetillFillColor { get; init; } = new(1, 0.92156863f, 0.015686275f);

    /// <summary>How fast a pulse runs over the body, in units a second.</summary>
    public float ResearchPulseSpeed { get; init; } = 2;

    public List<CreatureResearchTargetCollection> creatureResearchTargets { get; init; } = [];

    public static CreatureModelCollection CreaturesModel => CreatureManager.Instance!.CreatureCollection;

    /// <exception cref="DefinitionException">The file is missing, or something in it is wrong.</exception>
    public static CreatureScanningModel Load() => Definitions.Read<CreatureScanningModel>("research/scanning");

    public Color GetReticleFillColor(CreatureScanningState state) =>
        state is CreatureScanningState.RESEARCH ? ResearchReticleFillColor : WellnessRetillFillColor;

    public bool TryGetResearchTarget(CreatureType creature, [NotNullWhen(true)] out CreatureResearchTargetCollection? targets)
    {
        targets = creatureResearchTargets.Find(candidate => candidate.CreatureType == creature);
        if (targets is null)
            Log.Error($"Missing Target Collection for CreatureType '{creature}'");
        return targets is not null;
    }
}
