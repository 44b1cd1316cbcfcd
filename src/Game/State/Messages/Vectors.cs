using ProtoBuf;

namespace Nimbara.Generated.V1;

[ProtoContract]
public sealed class Vector2Int : Extensible
{
    [ProtoMember(1)]
    public int X { get; set; }

    [ProtoMember(2)]
    public int Y { get; set; }

    public static explicit operator Vector2Int(Engine.Vector2Int value) => new() { X = value.X, Y = value.Y };

    public static explicit operator Engine.Vector2Int(Vector2Int value) => new(value.X, value.Y);
}

[ProtoContract]
public sealed class Vector2 : Extensible
{
    [ProtoMember(1)]
    public float X { get; set; }

    [ProtoMember(2)]
    public float Y { get; set; }

    public static explicit operator Vector2(System.Numerics.Vector2 value) => new() { X = value.X, Y = value.Y };

    public static explicit operator System.Numerics.Vector2(Vector2 value) => new(value.X, value.Y);
}

[ProtoContract]
public sealed class Color : Extensible
{
    [ProtoMember(1)]
    public float R { get; set; }

    [ProtoMember(2)]
    public float G { get; set; }

    [ProtoMember(3)]
    public float B { get; set; }

    [ProtoMember(4)]
    public float A { get; set; }

    public static explicit operator Color(Engine.Color value) => new() { R = value.R, G = value.G, B = value.B, A = value.A };

    public static explicit operator Engine.Color(Color value) => new(value.R, value.G, value.B, value.A);
}
