namespace Nimbara.Engine;

/// <summary>A callback at a point of a sequence. It is called each time the sequence passes that point while running forward.</summary>
internal sealed class Moment(Action action) : Tween(null)
{
    private protected override void ReadStartValues() { }

    private protected override void ShowStart(int shift) { }

    private protected override void Change(double share, int shift, bool quiet)
    {
        if (!quiet)
            Guard.Run(action);
    }
}
