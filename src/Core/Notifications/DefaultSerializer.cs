namespace Trelvane.Core.Notification;

/// <summary>Stores notifications in a file.</summary>
public sealed class DefaultSerializer(string filePath) : IPendingNotificationsSerializer
{
    private const byte Version = 1;

    public void Serialize(IReadOnlyList<PendingNotification> notifications)
    {
        Disk.Try(() => WholeFile.Write(filePath, WriteAll), $"{filePath} could not be written");

        void WriteAll(Stream file)
        {
            var writer = new BinaryWriter(file);
            writer.Write(Version);
            writer.Write(notifications.Count);
            foreach (var pending in notifications)
                Write(writer, pending.Notification);
        }
    }

    public IReadOnlyList<INotification>? Deserialize(INotificationPlatform platform)
    {
        if (!File.Exists(filePath))
            return [];
        try
        {
            using var reader = new BinaryReader(new MemoryStream(WholeFile.Read(filePath)));
            reader.ReadByte();
            var notifications = new List<INotification>();
            for (var left = reader.ReadInt32(); left > 0; left--)
                notifications.Add(Read(reader, platform.CreateNotification()));
            return notifications;
        }
        catch (Exception exception)
        {
            Log.Warning($"The waiting notifications cannot be read; the file is kept as {WholeFile.SetAside(filePath)}. {exception.Message}");
            return null;
        }
    }

    private static void Write(BinaryWriter writer, INotification notification)
    {
        Write(writer, notification.Id);
        writer.Write(notification.Title ?? "");
        writer.Write(notification.Body ?? "");
        writer.Write(notification.SubTitle ?? "");
        writer.Write(notification.Data ?? "");
        writer.Write(notification.Group ?? "");
        Write(writer, notification.BadgeNumber);
        writer.Write((notification.DeliveryTime ?? default).Ticks);
    }

    private static INotification Read(BinaryReader reader, INotification notification)
    {
        if (reader.ReadBoolean())
            notification.Id = reader.ReadInt32();
        notification.Title = reader.ReadString();
        notification.Body = reader.ReadString();
        notification.SubTitle = reader.ReadString();
        notification.Data = reader.ReadString();
        notification.Group = reader.ReadString();
        if (reader.ReadBoolean())
            notification.BadgeNumber = reader.ReadInt32();
        notification.DeliveryTime = new DateTime(reader.ReadInt64());
        return notification;
    }

    private static void Write(BinaryWriter writer, int? number)
    {
        writer.Write(number.HasValue);
        if (number is { } value)
            writer.Write(value);
    }
}
