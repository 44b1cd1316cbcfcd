using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>Something on the graphics card. It is freed after nobody in the program holds it any more.</summary>
internal abstract class CardResource
{
    private static readonly ConcurrentQueue<Action> waste = [];

    /// <summary>Frees what was given up; the card may only be used on the main thread.</summary>
    public static void FreeWaste()
    {
        while (waste.TryDequeue(out var free))
            free();
    }

    /// <returns>What frees it, without holding on to this object.</returns>
    protected abstract Action Release();

    ~CardResource() => waste.Enqueue(Release());
}
