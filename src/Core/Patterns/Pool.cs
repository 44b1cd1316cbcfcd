using System.Collections.Concurrent;

namespace Trelvane.Core.Patterns;

/// <summary>Something that can be used again.</summary>
public interface IPoolable
{
    /// <summary>Makes it as good as new.</summary>
    void Reset();
}

/// <summary>Idle instances by type. Records are also converted beside the main thread.</summary>
public static class Pool
{
    public static T Rent<T>() where T : class, IPoolable, new() => Storage<T>.Idle.TryPop(out var instance) ? instance : new T();

    /// <summary>Each instance is returned once.</summary>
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
