namespace Nimbara.Engine;

/// <summary>From top to bottom.</summary>
public sealed class Column : Line
{
    private protected override int Along => 1;

    private protected override bool Ascends => false;
}
