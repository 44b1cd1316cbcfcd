namespace Nimbara.CreatureResearch;

/// <summary>Researching creatures with the drone.</summary>
public abstract class CreatureResearchEvents : CatalogueEvent;

/// <summary>A research flight ended.</summary>
public sealed class ResearchCompleteEvent(int researchScore, CreatureType creatureType) : CreatureResearchEvents
{
    public ResearchCompleteEvent(int researchScore, CreatureView creature) : this(researchScore, creature.CreatureType) => Creature = creature;

    public int ResearchScore { get; } = researchScore;

    /// <summary>The creature that was researched; null if no drone flew.</summary>
    public CreatureView? Creature { get; }

    public CreatureType CreatureType { get; } = creatureType;
}

/// <summary>
/// Asks the player to pay premium currency so that the drone need not rest. The callback is told at once whether they
/// paid.
/// </summary>
public sealed class BypassResearchCooldownEvent(int purchaseAmount, Action<bool>? onTransactionComplete) : CreatureResearchEvents
{
    public int PurchaseAmount { get; } = purchaseAmount;
    public Action<bool>? OnTransactionComplete { get; } = onTransactionComplete;
}
