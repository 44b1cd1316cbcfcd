namespace Nimbara.Debug;

/// <summary>A file that goes along with a report.</summary>
public sealed record BugReportAttachment(string Name, string ContentType, byte[] Content);
