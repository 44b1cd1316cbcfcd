using System.IO.Compression;
using System.Text;
using System.Text.Json.Nodes;

namespace Nimbara.Debug;

/// <summary>Writes a bug report to a file in <c>reports</c> of the data folder.</summary>
public sealed class BugReportComposer : Component
{
    private readonly List<BugReportAttachment> attachments = [];

    public required TextField Summary { get; init; }

    public required TextField Description { get; init; }

    public required DropDown Priority { get; init; }

    public required DropDown Severity { get; init; }

    /// <summary>Lists the attachments.</summary>
    public required Label AttachmentNames { get; init; }

    /// <summary>Says why the report cannot be sent. Hidden if it can.</summary>
    public required Label Problem { get; init; }

    public IReadOnlyList<BugReportAttachment> Attachments => attachments;

    public bool IsValid => !string.IsNullOrWhiteSpace(Summary.Text);

    /// <summary>Raised with the path of the saved report.</summary>
    public event Action<string>? Submitted;

    public void Attach(BugReportAttachment attachment)
    {
        attachments.Add(attachment);
        AttachmentNames.Text = string.Join(", ", attachments.Select(static file => file.Name));
    }

    public void Submit()
    {
        Say(IsValid ? "" : "Say in a few words what it is about.");
        if (!IsValid)
            return;
        var path = Path.Combine(App.DataFolder, "reports", $"{Clock.UtcNow:yyyy-MM-dd_HH-mm-ss-fff}.zip");
        try
        {
            WholeFile.Write(path, Write);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The report could not be kept in {path}: {exception.Message}");
            Say("The report could not be kept. Is there room on the disk?");
            return;
        }

        Submitted?.Invoke(path);
    }

    protected override void OnCreated() => Summary.Changed += _ => Say("");

    private void Write(Stream file)
    {
        using var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true);
        var report = new JsonObject
        {
            ["time"] = Clock.UtcNow, ["version"] = App.Version, ["summary"] = Summary.Text, ["description"] = Description.Text,
            ["priority"] = ((ReportPriorityLevel)Priority.Value).ToString(), ["severity"] = ((BugSeverityLevel)Severity.Value).ToString(),
            ["attachments"] = new JsonArray([.. attachments.Select(static file => new JsonObject { ["name"] = file.Name, ["contentType"] = file.ContentType })]),
        };
        Add("report.json", Encoding.UTF8.GetBytes(report.ToJsonString(new() { WriteIndented = true })));
        for (var i = 0; i < attachments.Count; i++)
            Add($"{i + 1}/{attachments[i].Name}", attachments[i].Content);

        void Add(string name, byte[] content)
        {
            using var entry = archive.CreateEntry(name).Open();
            entry.Write(content);
        }
    }

    private void Say(string problem)
    {
        Problem.Text = problem;
        Problem.Owner.Active = problem.Length > 0;
    }
}
