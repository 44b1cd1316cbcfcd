namespace Nimbara.CreatureWellness;

/// <summary>
/// The health of a creature. A sick one is given wellies until its level is full, then goes on to the next. The last full
/// level cures it.
/// </summary>
public sealed class CreatureHealth(int health = 0, int numberOfWelliesCreatureHas = 0, bool isCreatureSick = false)
{
    private int health = health;

    /// <summary>With the new level.</summary>
    public event Action<int>? OnHealthChanged;

    /// <summary>With the wellies that went into the level, and whether that is full now.</summary>
    public event Action<int, bool>? OnWelliesAdded;

    /// <summary>The last level is full: the creature is well.</summary>
    public event Action<bool>? OnHealthFull;

    /// <summary>The level that is being filled, from 1; 0 for one that was never ill.</summary>
    public int Health
    {
        get => health;
        set
        {
            if (health == value)
                return;
            health = value;
            OnHealthChanged?.Invoke(value);
        }
    }

    /// <summary>The wellies given for this level so far.</summary>
    public int NumberOfWelliesCreatureHas { get; set; } = numberOfWelliesCreatureHas;

    public bool IsCreatureSick { get; set; } = isCreatureSick;

    private static IReadOnlyList<HealthLevelConfig> Levels => GameParameters.Current.CreatureWellnessConfig.Levels;

    /// <summary>Fills one level at most, and carries the rest over to the next.</summary>
    public void OnWelliesGivenToTheCreature(int wellies)
    {
        var levels = Levels;
        if (health < 1 || health > levels.Count)
            return;
        var needed = levels[health - 1].WelliesNeededLow;
        var (missing, sum) = (needed - NumberOfWelliesCreatureHas, NumberOfWelliesCreatureHas + wellies);
        if (sum < needed)
        {
            NumberOfWelliesCreatureHas = sum;
            OnWelliesAdded?.Invoke(wellies, false);
            return;
        }

        OnWelliesAdded?.Invoke(missing, true);
        if (health == levels.Count)
        {
            (IsCreatureSick, NumberOfWelliesCreatureHas) = (false, missing);
            OnHealthFull?.Invoke(true);
            return;
        }

        NumberOfWelliesCreatureHas = sum - needed;
        Health++;
    }

    /// <summary>Its health once these gifts have arrived.</summary>
    public CreatureHealth After(IEnumerable<int> gifts)
    {
        var later = new CreatureHealth(health, NumberOfWelliesCreatureHas, IsCreatureSick);
        foreach (var wellies in gifts)
        {
            if (later.IsCreatureSick)
                later.OnWelliesGivenToTheCreature(wellies);
        }

        return later;
    }

    /// <summary>How sick it looks: 0 when it is well, 1 when it is nearly cured.</summary>
    public int GetSicknessTier() => IsCreatureSick && Levels is [.., var last] ? last.Level - health + 1 : 0;
}
