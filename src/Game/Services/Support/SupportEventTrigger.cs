namespace Nimbara.Events;

/// <summary>Lets a button open the answers of the customer support, where there is one.</summary>
public sealed class SupportEventTrigger : Component
{
    protected override void OnStarted() => Owner.Active = HelpDeskManager.ENABLED;

    public void TriggerEvent()
    {
        if (HelpDeskManager.ENABLED)
            EventManager.TriggerEvent(new OpenHelpDeskFAQEvent());
    }
}
