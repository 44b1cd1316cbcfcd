namespace Nimbara.Creatures;

/// <summary>How much of a page of the field guide one of its elements takes.</summary>
public enum DexElementSize
{
    QuarterPage = 0,
    HalfPage = 1,
    FullPage = 2,
}
