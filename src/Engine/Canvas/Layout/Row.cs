namespace Nimbara.Engine;

/// <summary>From left to right.</summary>
public sealed class Row : Line
{
    private protected override int Along => 0;

    private protected override bool Ascends => true;
}
