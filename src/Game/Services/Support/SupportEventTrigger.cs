namespace Nimbara.Events;

/// <summary>Lets a button open the support's questions and answers. Hidden when there is no support.</summary>
public sealed class SupportEventTrigger : Component
{
    protected override void OnStarted() => Owner.Active = HelpDeskManager.ENABLED;

    public void TriggerEvent()
    {
        if (HelpDeskManager.ENABLED)
            EventManager.TriggerEvent(new OpenHelpDeskFAQEvent());
    }
}
