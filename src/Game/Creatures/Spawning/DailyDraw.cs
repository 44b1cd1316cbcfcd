using System.Globalization;

namespace Nimbara.Creatures;

/// <summary>
/// The numbers from which a cell of the map gets its creatures of the day. They follow from the cell and the date alone, so
/// that all players see the same sky.
/// </summary>
/// <param name="cellId">The cell.</param>
public readonly struct DailyDraw(ulong cellId)
{
    private const ulong LastSixDigits = 1_000_000;

    private readonly int seed = (int)(cellId % LastSixDigits);

    /// <summary>How many creatures the cell gets, both limits included.</summary>
    public int Count(int least, int most)
    {
        // Published numbers may stand the wrong way round.
        least = Math.Min(least, most);
        return most - seed % (most - least + 1);
    }

    /// <param name="number">Which creature of the cell, from 0.</param>
    /// <param name="date">On the player's wall.</param>
    public int SeedOf(int number, DateTime date)
    {
        var digits = string.Create(CultureInfo.InvariantCulture, $"{number}{date.DayOfYear}{date.Year:0000}");
        return int.Parse(digits, CultureInfo.InvariantCulture) & (seed + number);
    }
}
