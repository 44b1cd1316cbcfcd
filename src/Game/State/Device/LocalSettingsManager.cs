using ProtoBuf;

namespace Nimbara.State;

/// <summary>
/// Settings that belong to the device and not to the player's progress: one file that never goes to the cloud.
/// Whoever changes something saves it.
/// </summary>
public sealed class LocalSettingsManager : Singleton<LocalSettingsManager>
{
    private const string SubPath = "UserState";

    private V1.LocalSettings localSettings = new();

    public NotificationConfiguration Notifications { get; } = new();

    public LocalPerformanceSettings Performance { get; } = new();

    public LocalNewsSettings News { get; } = new();

    public LocalPlayerControlsSettings PlayerControls { get; } = new();

    /// <summary>What the system last answered when it was asked to allow notifications.</summary>
    public V1.LocalSettings.NotificationOsPermission NotificationOsPermission
    {
        get => localSettings.notification_os_permission;
        set => localSettings.notification_os_permission = value;
    }

    public bool DebugEnabled
    {
        get => localSettings.DebugEnable;
        set => localSettings.DebugEnable = value;
    }

    private static string FilePath => Path.Combine(App.DataFolder, SubPath, "LocalSettings.bin");

    private IEnumerable<ILocalSetting<V1.LocalSettings>> Settings => [Notifications, Performance, News, PlayerControls];

    /// <summary>Without a readable file, everything keeps its default.</summary>
    public void Load()
    {
        if (!File.Exists(FilePath))
            return;
        try
        {
            localSettings = Serializer.Deserialize<V1.LocalSettings>(new MemoryStream(WholeFile.Read(FilePath)));
        }
        catch (Exception exception)
        {
            Log.Warning($"The settings of this device cannot be read and begin anew; the file is kept as {WholeFile.SetAside(FilePath)}. {exception.Message}");
            return;
        }

        foreach (var setting in Settings)
            setting.Load(localSettings);
    }

    /// <summary>If the disk refuses them, they still hold until the game ends.</summary>
    public void Save()
    {
        foreach (var setting in Settings)
            setting.Save(localSettings);
        Disk.Try(() => WholeFile.Write(FilePath, file => Serializer.Serialize(file, localSettings)), $"{FilePath} could not be written");
    }
}
