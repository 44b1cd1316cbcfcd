using System.Collections;

namespace Nimbara.HelpDesk;

/// <summary>Starts the customer support where there is one. Whatever becomes of it, the game goes on.</summary>
public sealed class InitHelpDesk : GameInitStep
{
    protected override IEnumerator Run()
    {
        // A support of an earlier start may have been switched off since.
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
