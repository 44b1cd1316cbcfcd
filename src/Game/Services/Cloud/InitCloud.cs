using System.Collections;
using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Makes the back end ready. Steps that need it name this one among their dependencies.</summary>
public sealed class InitCloud : GameInitStep
{
    private const string LogTag = "<color=orange>[Cloud]</color>";

    private Task<ICloudApp?>? creation;

    public required ICloud Cloud { get; init; }

    /// <summary>The key of the text that describes the game's project in the cloud.</summary>
    public required string GoogleServicesJson { get; init; }

    /// <summary>Empty when the text could not be read.</summary>
    public JsonObject ParsedGoogleServicesJson { get; private set; } = [];

    /// <summary>Null until the step is complete, and when the device lacks what the back end needs.</summary>
    public ICloudApp? CloudApp { get; private set; }

    /// <summary>The step through which another one reaches the back end, or null.</summary>
    public static InitCloud? Among(IEnumerable<GameInitStep> dependencies) => dependencies.OfType<InitCloud>().FirstOrDefault();

    // Starts early, so that the check is usually done when it is this step's turn.
    protected override void OnCreated()
    {
        Log.Info("Initializing Cloud using PROD options");
        try
        {
            if (Assets.TryLoad<string>(GoogleServicesJson, out var json))
                ParsedGoogleServicesJson = JsonNode.Parse(json)!.AsObject();
        }
        catch (Exception exception) when (exception is System.Text.Json.JsonException or InvalidOperationException)
        {
            Log.Error($"Failed to parse google services json: {exception.Message}");
        }

        creation = Create();
    }

    private async Task<ICloudApp?> Create()
    {
        var status = await Cloud.CheckComponents();
        if (status == CloudStatus.Available)
        {
            Cloud.CollectsCrashReports = true;
            return Cloud.App;
        }

        Log.Error($"{LogTag}: Failed to instantiate Cloud, dependencies not available ({status})");
        return null;
    }

    protected override IEnumerator Run()
    {
        yield return Wait.Until(() => creation!.IsCompleted);
        if (creation!.IsCanceled)
        {
            Fail("Cloud initialization cancelled");
        }
        else if (creation.Exception is { } exception)
        {
            Log.Exception(exception.GetBaseException(), this);
            Fail($"Cloud initialization failed: {exception.GetBaseException()}");
        }
        else
        {
            CloudApp = creation.Result;
            if (CloudApp is not null)
                Log.Info($"{LogTag}: Cloud initialized successfully");
            Status = StepStatus.COMPLETE;
        }
    }
}
