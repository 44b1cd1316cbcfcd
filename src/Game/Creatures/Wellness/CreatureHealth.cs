namespace Nimbara.CreatureWellness;

/// <summary>How a creature feels.</summary>
public sealed class CreatureHealth(int health = 0, int numberOfWelliesCreatureHas = 0, bool isCreatureSick = false)
{
    /// <summary>The level that is being filled, from 1; 0 for one that was never ill.</summary>
    public int Health { get; set; } = health;

    public int NumberOfWelliesCreatureHas { get; set; } = numberOfWelliesCreatureHas;
    public bool IsCreatureSick { get; set; } = isCreatureSick;
}
