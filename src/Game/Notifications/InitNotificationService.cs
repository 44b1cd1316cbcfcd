using System.Collections;
using static Nimbara.Generated.V1.LocalSettings;
using static Nimbara.Notifications.Configuration.NotificationConfiguration;

namespace Nimbara.Notifications;

/// <summary>Brings up the game's notifications, and asks the phone to allow them.</summary>
public sealed class InitNotificationService : GameInitStep
{
    private const int TimeoutMs = 10_000;

    private bool hasCompletedNotificationPermissionsCheck;

    protected override IEnumerator Run()
    {
        yield return Wait.Until(static () => LocalSettingsManager.Instance is not null);
        var service = new NotificationService();
        Scenes.Spawn(new SceneObject("NotificationService") { Components = { service } });
        service.Initialize();
        yield return CheckNotificationPermissions();
        Status = StepStatus.COMPLETE;
    }

    private IEnumerator CheckNotificationPermissions()
    {
        Log.Info($"{GameInitTag} Check notification permissions.");
        if (NotificationService.HasNotificationPermission())
        {
            Log.Info($"{GameInitTag} Has notification permisions already.");
            yield break;
        }

        var deadline = Clock.RealTime + TimeoutMs / 1000;
        NotificationService.RequestNotificationPermission(
            _ => TakeAnswer(NotificationOsPermission.GRANTED, "Notification Permission granted."),
            _ => TakeAnswer(NotificationOsPermission.DENIED, "Notification Permission denied."),
            _ => TakeAnswer(NotificationOsPermission.DENIED_AND_DONT_ASK_AGAIN, "Notification Permission denied, don't ask again."));
        while (!hasCompletedNotificationPermissionsCheck && (IsAsking || Clock.RealTime < deadline))
            yield return null;
        if (!hasCompletedNotificationPermissionsCheck)
            Log.Warning($"{GameInitTag} Timeout on notification permission request.");
        Log.Info($"{GameInitTag} Notification permission check complete.");
    }

    /// <summary>The intro film must not begin behind the question.</summary>
    private static bool IsAsking => Device.Permissions.Asked == Permissions.PostNotifications;

    private void TakeAnswer(NotificationOsPermission answer, string text)
    {
        hasCompletedNotificationPermissionsCheck = true;
        Log.Info($"{GameInitTag} {text}");
        var isGranted = answer == NotificationOsPermission.GRANTED;
        if (LocalSettingsManager.Instance is { } settings)
        {
            settings.Notifications.Enabled = isGranted;
            settings.NotificationOsPermission = answer;
            settings.Save();
        }

        EventManager.TriggerEvent(new NotificationSettingsEvent(Configurations.Enabled, isGranted));
    }
}
