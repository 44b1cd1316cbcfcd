namespace Nimbara.Events;

/// <summary>Lets a button open the mission pop-up.</summary>
public sealed class MissionPopupTrigger : Component
{
    public void TriggerMissionPopup() => EventManager.TriggerEvent(new CoreOpenMissionPopupEvent());
}
