using System.Collections.Concurrent;

namespace Nimbara.Engine;

/// <summary>Something on the graphics card, which is freed once this object is garbage.</summary>
internal abstract class CardResource
{
    private static readonly ConcurrentQueue<Action> waste = [];

    /// <summary>Frees everything that became garbage. Finalizers cannot, because only the main thread may use the card.</summary>
    public static void FreeWaste()
    {
        while (waste.TryDequeue(out var free))
            free();
    }

    /// <returns>An action that frees it and does not reference this object.</returns>
    protected abstract Action Release();

    ~CardResource() => waste.Enqueue(Release());
}
