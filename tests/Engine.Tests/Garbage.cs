namespace Nimbara.Engine.Tests;

internal static class Garbage
{
    /// <summary>What running it leaves each time; what the runtime makes once, as when it compiles anew, does not count.</summary>
    public static long Of(Action run) => Enumerable.Range(0, 3).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
