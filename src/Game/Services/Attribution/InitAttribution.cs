using System.Collections;

namespace Nimbara.Attribution;

/// <summary>Starts the attribution service if it is switched on. The game goes on without it.</summary>
public sealed class InitAttribution : GameInitStep
{
    public required IAttribution Attribution { get; init; }

    protected override IEnumerator Run()
    {
        if (ConfigService.Read<bool>(ConfigKey.EnableAttribution) && InitCloud.Among(Dependencies)?.CloudApp is { } app)
        {
            Log.Info($"{GameInitTag}: Initializing Attribution...");
            var manager = new AttributionManager { Attribution = Attribution, Messaging = app.Messaging };
            Scenes.Spawn(new SceneObject("AttributionManager") { Components = { manager } });
            yield return null;
            if (manager.Initialize())
                Log.Info($"{GameInitTag}: Attribution initialized successfully");
        }

        Status = StepStatus.COMPLETE;
    }
}
