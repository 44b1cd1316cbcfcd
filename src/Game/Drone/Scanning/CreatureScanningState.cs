namespace Nimbara.CreatureResearch;

/// <summary>The purpose of a scan.</summary>
public enum CreatureScanningState
{
    RESEARCH = 0,
    WELLNESS = 1,
}
