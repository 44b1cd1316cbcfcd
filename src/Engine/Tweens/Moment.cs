namespace Nimbara.Engine;

/// <summary>A call at a point of a sequence, made whenever the sequence passes it on its way forward.</summary>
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
