namespace Nimbara.Engine;

/// <summary>Numbers changes in order, so that the highest number shows whether any of several things changed.</summary>
internal static class Editions
{
    private static int last;

    public static int Next() => Interlocked.Increment(ref last);
}
