using System.Text.Json;
using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>What the local back end does for the game.</summary>
internal sealed class LocalCloudFunctions(LocalCloud cloud, LocalLeaderboards leaderboards) : ICloudFunctions
{
    private static readonly char[] separators = [.. " \t.,;:!?-_*#'\"()[]<>/\\+&|~@"];

    public Task<JsonNode?> Call(string name, IReadOnlyDictionary<string, object> parameters)
    {
        var given = JsonSerializer.SerializeToNode(parameters)!.AsObject();
        return cloud.Request(() => Run(name, given));
    }

    private JsonNode? Run(string name, JsonObject parameters)
    {
        return name switch
        {
            "IsSuperUser" => IsDeveloper(Text("id")),
            "CheckProfanity" => IsProfane(Text("WordString")) || (cloud.Auth.CurrentUser is { } user && leaderboards.IsTaken(user.UserId, Text("WordString"))),
            "LBAddPlayerToAnyGroup" => JsonSerializer.SerializeToNode(leaderboards.JoinAny(Caller(), Text("Name"))),
            "LBAddPlayerToGID" => leaderboards.Join(Caller(), Text("GroupID"), Text("Name")),
            "LBAddScore" => leaderboards.AddScore(Caller(), Text("GroupID"), parameters["Score"]!.GetValue<int>()),
            "LBGetScore" => JsonSerializer.SerializeToNode(leaderboards.GetScores(UserId, Text("GroupID"))),
            _ => throw new InvalidOperationException($"The cloud has no function \"{name}\"."),
        };

        string Text(string parameter) => parameters[parameter]!.GetValue<string>();

        // The cloud knows who is calling, so nobody can pass as another player.
        string Caller() => Text("PlayerID") == UserId ? UserId
            : throw new UnauthorizedAccessException("A player speaks only for themselves.");
    }

    private string UserId => cloud.Auth.CurrentUser?.UserId ?? throw new UnauthorizedAccessException("Nobody is signed in.");

    /// <summary>Answers only about the player who asks.</summary>
    private bool IsDeveloper(string id) => cloud.Auth.CurrentUser is { } caller && caller.UserId == id
        && caller.ProviderData.Any(static login => Definitions.Read<HashSet<string>>("cloud/developers").Contains(login.Email));

    /// <summary>Compares whole words only: plenty of harmless names contain a rude one.</summary>
    private static bool IsProfane(string text)
    {
        var refused = Definitions.Read<HashSet<string>>("cloud/refused-words");
        return text.ToLowerInvariant().Split(separators, StringSplitOptions.RemoveEmptyEntries).Any(refused.Contains);
    }
}
