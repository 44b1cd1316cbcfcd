using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using ProtoBuf;

namespace Nimbara.Store;

/// <summary>Tells whether a message came from a newer version of the game.</summary>
internal static class UnknownFields
{
    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> parts = [];

    /// <summary>Whether there are fields that this version does not know, at any depth.</summary>
    public static bool AreIn(object? message) => message switch
    {
        IExtensible extensible => extensible.GetExtensionObject(createIfMissing: false)?.GetLength() > 0
            || parts.GetOrAdd(message.GetType(), FindParts).Any(part => AreIn(part.GetValue(message))),
        IEnumerable list => list.Cast<object?>().Any(AreIn),
        _ => false,
    };

    private static PropertyInfo[] FindParts(Type type) =>
        [.. type.GetProperties().Where(property => HoldsMessages(property.PropertyType))];

    private static bool HoldsMessages(Type type) => type.IsAssignableTo(typeof(IExtensible))
        || (type.IsGenericType && type.GetGenericArguments().Any(HoldsMessages));
}
