namespace Nimbara.Engine.Tests;

internal static class Garbage
{
    /// <summary>The memory that an action allocates each time. One-time allocations, for example by the compiler, do not count.</summary>
    public static long Of(Action run) => Enumerable.Range(0, 3).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
