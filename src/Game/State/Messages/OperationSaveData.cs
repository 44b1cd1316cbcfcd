using System.ComponentModel;
using ProtoBuf;

namespace Nimbara.Generated.V1;

/// <summary>A timed operation. A start without a time never began.</summary>
[ProtoContract]
public sealed class OperationSaveData : Extensible
{
    public OperationSaveData() { }

    /// <param name="state">Null leaves the message empty.</param>
    public OperationSaveData(OperationState? state)
    {
        if (state is null)
            return;
        Id = state.Id;
        StartTime = state.StartTime;
        Duration = state.Duration;
        Recurring = state.Recurring;
    }

    [ProtoMember(1), DefaultValue("")]
    public string Id { get; set; } = "";

    /// <summary>Local time.</summary>
    [ProtoMember(2)]
    public DateTime? StartTime { get; set; }

    /// <summary>In ticks of 100 nanoseconds.</summary>
    [ProtoMember(3)]
    public long Duration { get; set; }

    [ProtoMember(4)]
    public bool Recurring { get; set; }
}
