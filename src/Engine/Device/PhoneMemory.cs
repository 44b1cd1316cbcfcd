namespace Nimbara.Engine;

/// <summary>What a phone still knows when the program was closed meanwhile.</summary>
internal sealed class PhoneMemory
{
    private KeptFile? file;
    private bool changed;

    public double Latitude { get; set; } = 51.5;
    public double Longitude { get; set; } = -0.12;
    public float Heading { get; set; }
    public bool HasLocationOn { get; set; } = true;
    public bool IsOnline { get; set; } = true;
    public Dictionary<string, PermissionAnswer> Permissions { get; init; } = [];
    public List<ScheduledNotification> Notifications { get; init; } = [];

    public static PhoneMemory Load(string dataFolder)
    {
        var file = new KeptFile(Path.Combine(dataFolder, "phone.json"));
        var memory = file.Read<PhoneMemory>() ?? new PhoneMemory();
        memory.file = file;
        return memory;
    }

    public void Change() => changed = true;

    /// <summary>Once a frame.</summary>
    public void SaveChanges()
    {
        if (changed)
            file?.Write(this);
        changed = false;
    }

    public void End()
    {
        SaveChanges();
        file?.Finish();
    }
}
