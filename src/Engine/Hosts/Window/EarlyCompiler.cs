using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Nimbara.Engine;

/// <summary>
/// Compiles the game on another thread once it is up. Otherwise every method would be compiled when it is first called,
/// and the first panel, the first drag and so on would stutter.
/// </summary>
internal static class EarlyCompiler
{
    private const BindingFlags AllOwn =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <param name="program">The assemblies that it references are compiled if they use the engine. Libraries are compiled already.</param>
    public static void Begin(Assembly program) =>
        new Thread(() => Compile(program)) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    private static void Compile(Assembly program)
    {
        var engine = typeof(EarlyCompiler).Assembly;
        foreach (var part in program.GetReferencedAssemblies().Select(Assembly.Load))
        {
            if (part != engine && part.GetReferencedAssemblies().All(reference => reference.Name != engine.GetName().Name))
                continue;
            CompileLists(part);
            foreach (var type in part.GetTypes())
                Compile(type, AllOwn);
        }
    }

    /// <summary>
    /// Generic types and methods are compiled separately for each value type, and publishing cannot do that for those of the
    /// framework. This finds the ones that the code uses.
    /// </summary>
    private static unsafe void CompileLists(Assembly part)
    {
        if (!part.TryGetRawMetadata(out var start, out var length))
            return;
        var (metadata, lists) = (new MetadataReader(start, length), new HashSet<Type>());
        foreach (var table in (ReadOnlySpan<TableIndex>)[TableIndex.MemberRef, TableIndex.MethodSpec])
        {
            for (var row = 1; row <= metadata.GetTableRowCount(table); row++)
            {
                if (TryResolve(part.ManifestModule, (int)table << 24 | row) is not { } method || !TypesIn(method).Any(static type => type.IsValueType))
                    continue;
                Compile(method);
                // The methods that it calls in turn.
                if (method.DeclaringType is { IsGenericType: true } list && lists.Add(list))
                    Compile(list, AllOwn & ~BindingFlags.Public);
            }
        }
    }

    /// <summary>Null if it is not a method, or if it is used in generic code.</summary>
    private static MethodBase? TryResolve(Module module, int token)
    {
        try
        {
            return module.ResolveMethod(token);
        }
        catch (Exception)
        {
            return null;
        }
    }

    private static void Compile(Type type, BindingFlags which)
    {
        if (type.ContainsGenericParameters)
            return;
        foreach (var member in type.GetMembers(which))
        {
            if (member is MethodBase method)
                Compile(method);
        }
    }

    private static void Compile(MethodBase method)
    {
        if (method.IsAbstract || method.ContainsGenericParameters)
            return;
        try
        {
            // Otherwise methods that implement or override others would be skipped.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. TypesIn(method).Select(static type => type.TypeHandle)]);
        }
        catch (Exception)
        {
            // Some methods of delegates do not exist. Real errors show up when a method is called.
        }
    }

    /// <summary>The type arguments of its class and its own.</summary>
    private static Type[] TypesIn(MethodBase method) =>
        [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];
}
