namespace Trelvane.Util;

/// <summary>Keeps things that are done with, to hand them out again in the order in which they came back.</summary>
public sealed class ObjectPool<T> : IDisposable
{
    private readonly Queue<T> idle = [];
    private readonly int desiredSize;
    private readonly Func<T> constructor;
    private readonly Action<T> destructor;
    private bool isDisposed;

    /// <param name="initialSize">How many are made at once.</param>
    /// <param name="desiredSize">Most idle ones that are kept.</param>
    /// <param name="constructor">Makes a new one.</param>
    /// <param name="destructor">Disposes of one that is not kept.</param>
    /// <param name="lazyInitialization">Makes none before the first is asked for.</param>
    public ObjectPool(int initialSize, int desiredSize, Func<T> constructor, Action<T> destructor, bool lazyInitialization = false)
    {
        ArgumentNullException.ThrowIfNull(constructor);
        ArgumentNullException.ThrowIfNull(destructor);
        (this.desiredSize, this.constructor, this.destructor) = (desiredSize, constructor, destructor);
        for (var count = lazyInitialization ? 0 : Math.Min(initialSize, desiredSize); count > 0; count--)
            idle.Enqueue(constructor());
    }

    public T Get() => idle.TryDequeue(out var obj) ? obj : constructor();

    public void Release(T obj)
    {
        if (idle.Count < desiredSize)
            idle.Enqueue(obj);
        else
            destructor(obj);
    }

    public void Empty()
    {
        while (idle.TryDequeue(out var obj))
            destructor(obj);
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        Empty();
    }
}
