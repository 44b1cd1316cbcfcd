using System.Globalization;

namespace Nimbara.Creatures;

/// <summary>
/// The random numbers that choose the creatures of the day in a map cell. They follow from the cell and the date alone,
/// so that all players see the same sky.
/// </summary>
/// <param name="cellId">The cell.</param>
public readonly struct DailyDraw(ulong cellId)
{
    private const ulong LastSixDigits = 1_000_000;

    private readonly int seed = (int)(cellId % LastSixDigits);

    /// <summary>How many creatures the cell gets. Both limits are included.</summary>
    public int Count(int least, int most)
    {
        // Published limits may be swapped.
        least = Math.Min(least, most);
        return most - seed % (most - least + 1);
    }

    /// <param name="number">The number of the creature within the cell, from 0.</param>
    /// <param name="date">Local date.</param>
    public int SeedOf(int number, DateTime date)
    {
        var digits = string.Create(CultureInfo.InvariantCulture, $"{number}{date.DayOfYear}{date.Year:0000}");
        return int.Parse(digits, CultureInfo.InvariantCulture) & (seed + number);
    }
}
