using System.Globalization;
using Nimbara.StateManagement;
using Nimbara.Store;
using ProtoBuf;

namespace Nimbara.Bench.Saves;

/// <summary>
/// Checks the records of a data folder, then saves all of them again and again until it is killed; see <c>kill-saves</c>.
/// It tells each generation before it is saved and when it is.
/// </summary>
internal static class SaveLoop
{
    /// <param name="folder">The data folder.</param>
    /// <param name="saved">The last generation that was saved for certain; 0 for none.</param>
    /// <param name="begun">The last one whose saving was begun.</param>
    /// <returns>1 when the records are neither all as they were before a save nor all as they were after it.</returns>
    public static int Run(string folder, int saved, int begun)
    {
        using var game = new AdvancedGame(folder);
        if (begun > 0 && !AllAreWhole(game, saved, begun))
            return 1;
        while (true)
        {
            // The second frame saves while the first one is written.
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

    /// <summary>All records are of one generation, because all were saved in one frame.</summary>
    private static bool AllAreWhole(AdvancedGame game, int saved, int begun)
    {
        var stored = game.Manager.Records.ToDictionary(record => record.Key, record => Load(record, game.Store));
        // Before the first save there was nothing.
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
