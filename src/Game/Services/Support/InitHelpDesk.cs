using System.Collections;

namespace Nimbara.HelpDesk;

/// <summary>Starts the customer support if there is one. If that fails, the game goes on without it.</summary>
public sealed class InitHelpDesk : GameInitStep
{
    protected override IEnumerator Run()
    {
        // It may have been switched off since the game last started.
        HelpDeskManager.ENABLED = false;
        if (ConfigService.Read<HelpDeskConfig>(ConfigKey.HelpDesk_Config).EnableHelpDesk)
        {
            Log.Info($"{GameInitTag}: Initializing HelpDesk...");
            var manager = new HelpDeskManager();
            Scenes.Spawn(new SceneObject("HelpDeskManager") { Components = { manager } });
            yield return null;
            if (manager.Initialize())
                Log.Info($"{GameInitTag}: HelpDesk initialized successfully");
        }

        Status = StepStatus.COMPLETE;
    }
}
