using System.Collections.Concurrent;
using System.Reflection;
using ProtoBuf;
using ProtoBuf.Meta;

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

    /// <summary>Lets all messages of a type that are read from now on come from its pool.</summary>
    public static void RegisterTypeForProtobufDeserializing(Type type)
    {
        if (!type.IsAssignableTo(typeof(IPoolable)))
            throw new ArgumentException($"Type {type.Name} does not implement IPoolable");
        if (!type.IsDefined(typeof(ProtoContractAttribute)))
            throw new ArgumentException($"Type {type.Name} is not a ProtoBuf contract");
        RuntimeTypeModel.Default[type].SetFactory(typeof(Pool).GetMethod(nameof(Rent))!.MakeGenericMethod(type));
    }

    /// <summary>The same for all public messages of a namespace that can be reused. They must be in the assembly that calls this.</summary>
    public static void RegisterTypeForProtobufDeserializingFromNamespace(string targetNamespace)
    {
        foreach (var type in Assembly.GetCallingAssembly().GetExportedTypes())
        {
            if (type.IsClass && type.Namespace == targetNamespace && type.IsAssignableTo(typeof(IPoolable)) && type.IsDefined(typeof(ProtoContractAttribute)))
                RegisterTypeForProtobufDeserializing(type);
        }
    }

    private static class Storage<T>
    {
        public static readonly ConcurrentStack<T> Idle = [];
    }
}
