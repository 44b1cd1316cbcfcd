namespace Nimbara.Engine;

/// <summary>A sound as numbers: left and right in turn, 16 bits each.</summary>
internal sealed record Sample(short[] Data)
{
    public const int Rate = 44_100;

    public int Length => Data.Length / 2;
}
