namespace Nimbara.CreatureResearch;

/// <summary>Researching creatures with the drone.</summary>
public abstract class CreatureResearchEvents : CatalogueEvent;

/// <summary>A research flight ended.</summary>
public sealed class ResearchCompleteEvent(int researchScore, CreatureType creatureType) : CreatureResearchEvents
{
    public int ResearchScore { get; } = researchScore;
    public CreatureType CreatureType { get; } = creatureType;
}

/// <summary>Asks to pay premium currency so that the drone need not rest; answered at once with whether it was paid.</summary>
public sealed class BypassResearchCooldownEvent(int purchaseAmount, Action<bool>? onTransactionComplete) : CreatureResearchEvents
{
    public int PurchaseAmount { get; } = purchaseAmount;
    public Action<bool>? OnTransactionComplete { get; } = onTransactionComplete;
}
