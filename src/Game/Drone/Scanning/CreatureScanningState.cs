namespace Nimbara.CreatureResearch;

/// <summary>What the drone scans a creature for.</summary>
public enum CreatureScanningState
{
    RESEARCH = 0,
    WELLNESS = 1,
}
