using ProtoBuf;

namespace Nimbara.Generated.V1.Test;

// Small messages to try encoders and stores with. The game saves none of them.

[ProtoContract]
public sealed class TestClass : Extensible
{
    [ProtoMember(1)]
    public int X { get; set; }

    [ProtoMember(2)]
    public int Y { get; set; }
}

[ProtoContract]
public sealed class TestPrimitiveList : Extensible
{
    [ProtoMember(1, IsPacked = true)]
    public List<int> Values { get; set; } = [];
}

[ProtoContract]
public sealed class TestObjectList : Extensible
{
    [ProtoMember(1)]
    public List<TestClass> Values { get; set; } = [];
}
