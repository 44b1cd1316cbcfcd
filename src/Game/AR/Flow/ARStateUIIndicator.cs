using System.Collections;

namespace Nimbara.AR;

/// <summary>Warns the player at night, when the sky cannot be seen, and offers the way back to the map.</summary>
public sealed class ARStateUIIndicator(DynamicEnvironmentView dynamicEnvironmentView) : Component
{
    private TimeOfDay _timeOfDay;

    public TimeOfDay TimeOfDay
    {
        get => _timeOfDay;
        set
        {
            if (_timeOfDay == value)
                return;
            _timeOfDay = value;
            WarnAtNight();
        }
    }

    protected override void OnEnabled()
    {
        _timeOfDay = dynamicEnvironmentView.CurrentTimeOfDay;
        WarnAtNight();
    }

    private void WarnAtNight()
    {
        if (_timeOfDay is TimeOfDay.Night)
            Run(Warn());
    }

    private static IEnumerator Warn()
    {
        // Until the player has allowed the camera, they are busy with its permission.
        yield return Wait.Until(static () => ArCamera.IsAllowed);
        EventManager.TriggerEvent(new PopupShowEvent(
            PopupTemplateType.NightTimeWarningPopup, showCloseButton: false,
            successCallback: static () => EventManager.TriggerEvent(new CoreChangeGameModeEvent(GameMode.MAP))));
    }
}
