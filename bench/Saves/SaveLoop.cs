using System.Globalization;
using Nimbara.StateManagement;
using Nimbara.Store;
using ProtoBuf;

namespace Nimbara.Bench.Saves;

/// <summary>
/// Checks the records of a data folder, then saves them again and again until it is killed; see <c>kill-saves</c>.
/// It tells each generation before it is saved and when it is.
/// </summary>
internal static class SaveLoop
{
    /// <param name="folder">The data folder.</param>
    /// <param name="saved">The last generation that was saved for certain; 0 for none.</param>
    /// <param name="begun">The last one whose saving was begun.</param>
    /// <returns>1 when a record is neither as it was before nor as it was after a save.</returns>
    public static int Run(string folder, int saved, int begun)
    {
        using var game = new AdvancedGame(folder);
        if (begun > 0 && !AllAreWhole(game, saved, begun))
            return 1;
        while (true)
        {
            game.Fill(++begun);
            Tell("saving", begun);
            game.Manager.SaveAll().Wait();
            Tell("saved", begun);
        }
    }

    private static bool AllAreWhole(AdvancedGame game, int saved, int begun)
    {
        // Before the first save there was nothing.
        var stored = game.Manager.Records.ToDictionary(record => record.Key, record => Load(record, game.Store));
        var missing = stored.Where(record => record.Value.Length > 0 || saved > 0).Select(record => record.Key).ToHashSet();
        for (var generation = saved; generation <= begun; generation++)
        {
            game.Fill(generation);
            missing.RemoveWhere(key => stored[key] == Encode(game.Manager.Records.Single(record => record.Key == key)));
        }

        foreach (var key in missing)
            Console.Error.WriteLine($"{key} is not of generation {saved} to {begun}: {stored[key]}");
        return missing.Count == 0;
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
