using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Creates the account service with the ways to sign in that can be used.</summary>
public sealed class InitAuthService : CloudInitStep
{
    protected override IEnumerator Run(InitCloud cloud, ICloudApp app)
    {
        var project = cloud.ParsedGoogleServicesJson;
        var args = new AuthProvider.Args(LookupProjectId(project), LookupOAuthId(project, clientType: 3));
        var providers = Scenes.GetAll<AuthProvider>(includeInactive: true).Where(provider => provider.IsEnabled && provider.Init(app.Auth, args));
        var service = new AuthService();
        Scenes.Spawn(new SceneObject("AuthService") { Components = { service } });
        service.Initialize(app.Auth, [.. providers]);
        Status = StepStatus.COMPLETE;
        yield break;
    }

    internal static string? LookupProjectId(JsonObject root)
    {
        if (root["project_info"] is JsonObject info && info["project_id"] is JsonValue id && id.GetValueKind() == JsonValueKind.String)
            return id.GetValue<string>();
        Log.Error("InitAuthService: Could not find project_id");
        return null;
    }

    /// <summary>The first client of that type.</summary>
    internal static string? LookupOAuthId(JsonObject root, int clientType)
    {
        var id = Entries(root["client"]).SelectMany(static client => Entries(client["oauth_client"]))
            .FirstOrDefault(client => client["client_type"]?.ToString() == $"{clientType}")?["client_id"]?.ToString();
        if (id is null)
            Log.Error($"InitAuthService: Could not find client with type = {clientType}");
        return id;
    }

    private static IEnumerable<JsonObject> Entries(JsonNode? list) => (list as JsonArray ?? []).OfType<JsonObject>();
}
