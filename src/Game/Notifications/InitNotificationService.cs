using System.Collections;

namespace Nimbara.Notifications;

/// <summary>Brings up the game's notifications as far as the player wants them.</summary>
public sealed class InitNotificationService : GameInitStep
{
    protected override IEnumerator Run()
    {
        yield return Wait.Until(static () => LocalSettingsManager.Instance is not null);
        var service = new NotificationService();
        Scenes.Spawn(new SceneObject("NotificationService") { Components = { service } });
        service.Initialize();
        Status = StepStatus.COMPLETE;
    }
}
