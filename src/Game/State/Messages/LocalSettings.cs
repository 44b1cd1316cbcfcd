/*
 * Keeps settings such as notification choices, performance, drone controls and the news already
 * seen. Unlike the records of progress it has no conversion to a client state, so it is used as
 * the message itself. Groups of settings are nested messages that can be absent.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The settings of this device.</summary>
[ProtoContract]
public sealed class LocalSettings : Extensible
{
    /// <summary>
    /// The numbers are what is saved, so they must keep their meaning. A message without the field
    /// reads as UNKNOWN, because that is 0.
    /// </summary>
    public enum NotificationOsPermission
    {
        UNKNOWN = 0,
        GRANTED = 1,
        DENIED = 2,
        DENIED_AND_DONT_ASK_AGAIN = 3,
    }

    [ProtoMember(1)]
    public NotificationOsPermission notification_os_permission { get; set; }

    /// <summary>The flags of the notifications that the player wants.</summary>
    [ProtoMember(2)]
    public int NotificationConfiguration { get; set; }

    [ProtoMember(3)]
    public bool DebugEnable { get; set; }

    /// <summary>
    /// Null until a group is set or loaded, so check it before reading the battery saver flag.
    /// </summary>
    [ProtoMember(4)]
    public PerformanceSettings? PerformanceSettings { get; set; }

    /// <summary>The news that the player has seen.</summary>
    [ProtoMember(5)]
    public List<NewsStory> NewsStories { get; set; } = [];

    [ProtoMember(6)]
    public PlayerControlsSettings? PlayerControlsSettings { get; set; }
}

[ProtoContract]
public sealed class PerformanceSettings : Extensible
{
    [ProtoMember(1)]
    public bool IsBatterySaverEnabled { get; set; }
}

[ProtoContract]
public sealed class NewsStory : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string Id { get; set; } = "";

    /// <summary>
    /// Null when no time of viewing was saved.
    /// </summary>
    [ProtoMember(2)]
    public DateTime? LastViewed { get; set; }
}

[ProtoContract]
public sealed class PlayerControlsSettings : Extensible
{
    [ProtoMember(1)]
    public bool IsHorizontalDroneControlReversed { get; set; }

    [ProtoMember(2)]
    public bool IsVerticalDroneControlReversed { get; set; }
}
