namespace Nimbara.CreatureResearch;

/// <summary>Researching creatures with the drone.</summary>
public abstract class CreatureResearchEvents : CatalogueEvent;

/// <summary>A research flight ended.</summary>
public sealed class ResearchCompleteEvent(int researchScore, CreatureType creatureType) : CreatureResearchEvents
{
    public ResearchCompleteEvent(int researchScore, CreatureView creature) : this(researchScore, creature.CreatureType) => Creature = creature;

    public int ResearchScore { get; } = researchScore;

    /// <summary>The one that was researched; null when no drone flew.</summary>
    public CreatureView? Creature { get; }

    public CreatureType CreatureType { get; } = creatureType;
}

/// <summary>Asks to pay premium currency so that the drone need not rest; answered at once with whether it was paid.</summary>
public sealed class BypassResearchCooldownEvent(int purchaseAmount, Action<bool>? onTransactionComplete) : CreatureResearchEvents
{
    public int PurchaseAmount { get; } = purchaseAmount;
    public Action<bool>? OnTransactionComplete { get; } = onTransactionComplete;
}
