namespace Nimbara.Debug;

/// <summary>F3 opens a new report, wherever the player is in the game.</summary>
public sealed class BugReportKey : Component
{
    private const string Id = "bug_report";

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.F3))
            EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.BugReport, id: Id, forceBlurPanelVisible: true));
    }
}
