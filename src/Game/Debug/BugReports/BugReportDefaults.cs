namespace Nimbara.Util;

/// <summary>The choices in a new report.</summary>
public sealed class BugReportDefaults : Component
{
    public ReportPriorityLevel DefaultReportPriorityLevel { get; init; }

    public BugSeverityLevel DefaultBugSeverityLevel { get; init; }

    protected override void OnCreated()
    {
        if (Owner.Get<BugReportComposer>() is not { } composer)
            return;
        composer.Priority.Value = (int)DefaultReportPriorityLevel;
        composer.Severity.Value = (int)DefaultBugSeverityLevel;
    }
}
