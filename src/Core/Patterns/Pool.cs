using System.Collections.Concurrent;

namespace Trelvane.Core.Patterns;

/// <summary>An object that can be reused.</summary>
public interface IPoolable
{
    /// <summary>Restores the initial state.</summary>
    void Reset();
}

/// <summary>Keeps unused objects of each type. Thread-safe, because records are also converted on other threads.</summary>
public static class Pool
{
    public static T Rent<T>() where T : class, IPoolable, new() => Storage<T>.Idle.TryPop(out var instance) ? instance : new T();

    /// <summary>Must be called only once for each object.</summary>
    public static void Return<T>(T? instance) where T : class, IPoolable, new()
    {
        if (instance is null)
            return;
        instance.Reset();
        Storage<T>.Idle.Push(instance);
    }

    public static void Clear<T>() where T : class, IPoolable, new() => Storage<T>.Idle.Clear();

    public static int Count<T>() where T : class, IPoolable, new() => Storage<T>.Idle.Count;

    private static class Storage<T>
    {
        public static readonly ConcurrentStack<T> Idle = [];
    }
}
