namespace Nimbara.Engine;

/// <summary>The random numbers of the game. Tests choose the seed.</summary>
public static class Chance
{
    private static Random Source => Runtime.Current.Services.Random;

    /// <summary>From 0 up to, but not including, 1.</summary>
    public static float Value => Source.NextSingle();

    /// <summary>From <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : Source.Next(from, to);

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();

    public static T Pick<T>(IReadOnlyList<T> items) => items[Source.Next(items.Count)];
}
