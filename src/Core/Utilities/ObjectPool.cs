namespace Trelvane.Util;

/// <summary>Keeps unused objects. They are reused in the order in which they were returned.</summary>
public sealed class ObjectPool<T> : IDisposable
{
    private readonly Queue<T> idle = [];
    private readonly int desiredSize;
    private readonly Func<T> constructor;
    private readonly Action<T> destructor;
    private bool isDisposed;

    /// <param name="initialSize">The number of objects to create in advance.</param>
    /// <param name="desiredSize">The maximum number of unused objects.</param>
    /// <param name="destructor">Called for objects that are not kept.</param>
    /// <param name="lazyInitialization">Whether to create nothing until the first object is needed.</param>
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
