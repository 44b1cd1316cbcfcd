using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>The envelope round some records: who wrote them, when, and with which version.</summary>
[ProtoContract]
public sealed class StorageWrapper : Extensible
{
    private object? payload;

    public enum PayloadOneofCase
    {
        None = 0,
        MergeGrid = 11,
        Currency = 12,
        PlayableLocationList = 13,
        Story = 14,
    }

    [ProtoMember(1), DefaultValue("")]
    public string SchemaVersion { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string GameVersion { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string UserId { get; set; } = "";

    [ProtoMember(4)]
    public DateTime? Timestamp { get; set; }

    // One payload at most: setting one drops another, and null clears only its own kind.

    [ProtoMember(11)]
    public MergeGrid? MergeGrid
    {
        get => payload as MergeGrid;
        set => SetPayload(value);
    }

    [ProtoMember(12)]
    public Currency? Currency
    {
        get => payload as Currency;
        set => SetPayload(value);
    }

    [ProtoMember(13)]
    public PlayableLocationList? PlayableLocationList
    {
        get => payload as PlayableLocationList;
        set => SetPayload(value);
    }

    [ProtoMember(14)]
    public Story? Story
    {
        get => payload as Story;
        set => SetPayload(value);
    }

    public PayloadOneofCase PayloadCase => payload switch
    {
        V1.MergeGrid => PayloadOneofCase.MergeGrid,
        V1.Currency => PayloadOneofCase.Currency,
        V1.PlayableLocationList => PayloadOneofCase.PlayableLocationList,
        V1.Story => PayloadOneofCase.Story,
        _ => PayloadOneofCase.None,
    };

    /// <summary>Records of this type are stored in an envelope.</summary>
    public static bool IsPayloadType<T>() =>
        typeof(T) == typeof(MergeGrid) || typeof(T) == typeof(Currency) || typeof(T) == typeof(Story) || typeof(T) == typeof(PlayableLocationList);

    public static bool IsPayloadType(object state) => state is V1.MergeGrid or V1.Currency or V1.Story or V1.PlayableLocationList;

    /// <summary>Puts a record into a new envelope if it is of a type that travels in one.</summary>
    public static bool TryWrap(
        [NotNullWhen(true)] out StorageWrapper? wrapper, object state, string schemaVersion, string gameVersion, string userId)
    {
        wrapper = IsPayloadType(state)
            ? new()
            {
                SchemaVersion = schemaVersion,
                GameVersion = gameVersion,
                UserId = userId,
                Timestamp = Clock.UtcNow,
                payload = state,
            }
            : null;
        return wrapper is not null;
    }

    /// <summary>The record in the envelope, or null when that is of another type.</summary>
    public T? Get<T>() where T : class => payload as T;

    private void SetPayload<T>(T? value) where T : class
    {
        if (value is not null || payload is T)
            payload = value;
    }
}
