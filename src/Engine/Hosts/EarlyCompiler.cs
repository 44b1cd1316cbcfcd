using System.Reflection;
using System.Runtime.CompilerServices;

namespace Nimbara.Engine;

/// <summary>
/// Has the game compiled beside its start. Else each method would be compiled when it is first called, and the first
/// panel that opens, the first drag and the first of everything would be felt.
/// </summary>
internal static class EarlyCompiler
{
    private const BindingFlags AllOwn =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <param name="program">What it stands on is compiled, as far as it stands on the engine; libraries come compiled.</param>
    public static void Begin(Assembly program) =>
        new Thread(() => Compile(program)) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    private static void Compile(Assembly program)
    {
        var engine = typeof(EarlyCompiler).Assembly;
        foreach (var part in program.GetReferencedAssemblies().Select(Assembly.Load))
        {
            if (part == engine || part.GetReferencedAssemblies().Any(reference => reference.Name == engine.GetName().Name))
                Compile(part.GetTypes().Where(static type => !type.ContainsGenericParameters).SelectMany(static type => type.GetMembers(AllOwn)).OfType<MethodBase>());
        }
    }

    private static void Compile(IEnumerable<MethodBase> methods)
    {
        foreach (var method in methods)
        {
            if (method.IsAbstract || method.ContainsGenericParameters)
                continue;
            try
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
            catch (Exception)
            {
                // Not all that delegates offer is there. What is really wrong is told when it is called.
            }
        }
    }
}
