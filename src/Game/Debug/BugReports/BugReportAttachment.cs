namespace Nimbara.Debug;

/// <summary>A file that is attached to a report.</summary>
public sealed record BugReportAttachment(string Name, string ContentType, byte[] Content);
