using System.Globalization;
using ProtoBuf;

namespace Nimbara.Bench.Saves;

/// <summary>
/// Checks the records of a data folder, then saves all of them repeatedly until it is killed; see <c>kill-saves</c>.
/// Prints each generation before and after saving it.
/// </summary>
internal static class SaveLoop
{
    /// <param name="saved">The last generation that was definitely saved, or 0.</param>
    /// <param name="begun">The last generation that was possibly saved.</param>
    /// <returns>1 if the records are neither all from before a save nor all from after it.</returns>
    public static int Run(string folder, int saved, int begun)
    {
        using var game = new AdvancedGame(folder);
        if (begun > 0 && !AllAreWhole(game, saved, begun))
            return 1;
        while (true)
        {
            // Saves again while the first save is still being written.
            _ = SaveNext();
            game.Frame();
            var saving = SaveNext();
            while (!saving.IsCompleted)
                game.Frame();
            Tell("saved", begun);
        }

        Task SaveNext()
        {
            game.Fill(++begun);
            Tell("saving", begun);
            return game.Manager.SaveAll();
        }
    }

    /// <summary>Whether all records are from the same generation.</summary>
    private static bool AllAreWhole(AdvancedGame game, int saved, int begun)
    {
        var stored = game.Manager.Records.ToDictionary(record => record.Key, record => Load(record, game.Store));
        // Killed before the first save.
        if (saved == 0 && stored.Values.All(record => record.Length == 0))
            return true;
        var generations = stored.Keys.ToDictionary(key => key, _ => "none");
        for (var generation = saved; generation <= begun; generation++)
        {
            game.Fill(generation);
            foreach (var record in game.Manager.Records.Where(record => stored[record.Key] == Encode(record)))
                generations[record.Key] = generation.ToString(CultureInfo.InvariantCulture);
        }

        if (generations.Values.Distinct().Count() == 1 && !generations.ContainsValue("none"))
            return true;
        Console.Error.WriteLine($"Not all are of one generation from {saved} to {begun}: {string.Join(", ", generations)}");
        return false;
    }

    private static string Load(GameRecord record, StoreService store)
    {
        var outcome = record.Load(store).Result;
        record.TakeLoaded();
        return outcome switch
        {
            LoadOutcome.Found => Encode(record),
            LoadOutcome.StoredNowhere => "",
            _ => outcome.ToString(),
        };
    }

    private static string Encode(GameRecord record)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, record.ToMessage());
        return Convert.ToHexString(bytes.ToArray());
    }

    private static void Tell(string what, int generation)
    {
        Console.Out.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what} {generation}"));
        Console.Out.Flush();
    }
}
