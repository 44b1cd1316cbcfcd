using System.Text.Json.Serialization;

namespace Drennic.Util;

/// <summary>
/// Things with whole-number weights, drawn at random in proportion to them. Authored lists name
/// only their entries.
/// </summary>
public sealed class WeightedList<T> where T : notnull
{
    /// <summary>In the order in which they were added.</summary>
    [JsonInclude]
    private List<Entry> List = [];

    public WeightedList() { }

    public WeightedList(List<T> range, int startingWeight) => AddRange(range, startingWeight);

    public int Count => List.Count;

    public int AccumulatedWeight => List.Sum(entry => entry.Weight);

    /// <param name="obj">What is added at the end.</param>
    /// <param name="weight">Its share of <see cref="AccumulatedWeight"/>.</param>
    /// <param name="overwriteExisting">Removes all equal entries first.</param>
    public void Add(T obj, int weight, bool overwriteExisting = false)
    {
        if (overwriteExisting)
            RemoveEntry(obj);
        List.Add(new Entry(obj, weight));
    }

    /// <summary>Adds the other list's weights to the entries that are here already, and the rest at the end.</summary>
    public void AddRange(WeightedList<T>? weightedList)
    {
        foreach (var entry in weightedList?.List.ToArray() ?? [])
        {
            if (Find(entry.Object) is { } existing)
                existing.Weight += entry.Weight;
            else
                Add(entry.Object, entry.Weight);
        }
    }

    /// <summary>Adds each with the same weight; one that is here already is added once more.</summary>
    public void AddRange(List<T> range, int weight) => List.AddRange(range.Select(obj => new Entry(obj, weight)));

    /// <returns>The default value when no entry has a weight above 0.</returns>
    public T? GetRandom()
    {
        var roll = Chance.Range(0, AccumulatedWeight);
        var sum = 0;
        foreach (var entry in List)
        {
            sum += entry.Weight;
            if (roll < sum)
                return entry.Object;
        }

        return default;
    }

    public List<T> GetList() => [.. List.Select(entry => entry.Object)];

    public List<int> GetWeights() => [.. List.Select(entry => entry.Weight)];

    /// <summary>In percent, of the first equal entry.</summary>
    public float GetDropChanceForEntry(T obj) => Find(obj) is { } entry ? Share(entry.Weight) : 0;

    /// <summary>Whole percentages that add up to 100, as players see them; all 0 when nothing can be drawn.</summary>
    public Dictionary<T, int> GetRewardDisplayDict()
    {
        var odds = new Dictionary<T, int>();
        foreach (var equals in List.GroupBy(entry => entry.Object))
            odds.Add(equals.Key, (int)Math.Round((double)Share(equals.Sum(entry => entry.Weight))));
        if (odds.Count == 0)
            Log.Warning("Normalized dictionary is empty");
        else if (AccumulatedWeight != 0)
            NormalizeOdds(odds);
        return odds;
    }

    public void RemoveEntry(T obj) => List.RemoveAll(entry => entry.Holds(obj));

    /// <param name="obj">All equal entries are changed.</param>
    /// <param name="weightDelta">Added to their weight, which may fall to 0 and below.</param>
    /// <param name="allowZeroWeight">Changes entries of weight 1 and less, too.</param>
    public void UpdateEntry(T obj, int weightDelta, bool allowZeroWeight)
    {
        foreach (var entry in List)
        {
            if (entry.Holds(obj) && (entry.Weight > 1 || allowZeroWeight))
                entry.Weight += weightDelta;
        }
    }

    public void ResetWeights(int weight) => List.ForEach(entry => entry.Weight = weight);

    /// <summary>The last entry takes what rounding left over, unless that made it negative: then the largest give it.</summary>
    private static void NormalizeOdds(Dictionary<T, int> odds)
    {
        var rest = 100 - odds.Values.Sum();
        var last = odds.Keys.Last();
        if (odds[last] + rest >= 0)
        {
            odds[last] += rest;
            return;
        }

        for (; rest < 0; rest++)
            odds[odds.MaxBy(entry => entry.Value).Key]--;
    }

    private float Share(int weight) => AccumulatedWeight is var total and not 0 ? weight / (float)total * 100 : 0;

    private Entry? Find(T obj) => List.Find(entry => entry.Holds(obj));

    public sealed record Entry(T Object, int Weight)
    {
        public int Weight { get; set; } = Weight;

        internal bool Holds(T obj) => EqualityComparer<T>.Default.Equals(Object, obj);
    }
}
