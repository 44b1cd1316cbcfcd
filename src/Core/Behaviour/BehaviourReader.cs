using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Behaviour;

/// <summary>
/// Reads a tree of tasks from JSON: <c>{"Task": "Sequence", "Children": [ … ]}</c>, "Selector", <c>"Repeat"</c> with "Until" and
/// "Child", and tasks by the names of their classes, with their properties. Variables of one type are shared by the whole tree.
/// </summary>
public sealed class BehaviourReader(IEnumerable<Type> tasks, string source)
{
    private static readonly JsonSerializerOptions options = new() { Converters = { new JsonStringEnumConverter() } };

    private readonly Dictionary<string, Type> tasks = tasks.ToDictionary(type => type.Name);
    private readonly Dictionary<Type, object> shared = [];

    /// <exception cref="DefinitionException">The tree is invalid; the message says why.</exception>
    public BehaviourTask Read(string json)
    {
        try
        {
            return Read(JsonNode.Parse(json)?.AsObject() ?? throw new DefinitionException($"{source} holds nothing."));
        }
        catch (Exception exception) when (exception is not DefinitionException)
        {
            throw new DefinitionException($"{source}: {exception.Message}", exception);
        }
    }

    private BehaviourTask Read(JsonObject node) => (string?)node["Task"] switch
    {
        "Sequence" => new InSequence(ReadChildren(node)) { IsQuick = true },
        "Selector" => new FirstOf(ReadChildren(node)) { IsQuick = true },
        "Repeat" => new RepeatUntil(Enum.Parse<BehaviourStatus>((string)node["Until"]!), Read(node["Child"]!.AsObject())),
        { } name when tasks.TryGetValue(name, out var type) => ReadTask(type, node),
        var name => throw new DefinitionException($"{source}: there is no task \"{name}\"."),
    };

    private BehaviourTask[] ReadChildren(JsonObject node) => [.. node["Children"]!.AsArray().Select(child => Read(child!.AsObject()))];

    private BehaviourTask ReadTask(Type type, JsonObject node)
    {
        var task = (BehaviourTask)Activator.CreateInstance(type)!;
        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            if (IsShared(property.PropertyType))
                property.SetValue(task, shared.TryGetValue(property.PropertyType, out var known) ? known : shared[property.PropertyType] = Activator.CreateInstance(property.PropertyType)!);
        }

        foreach (var (name, value) in node)
        {
            if (name == "Task")
                continue;
            var property = type.GetProperty(name) ?? throw new DefinitionException($"{source}: {type.Name} has no \"{name}\".");
            property.SetValue(task, value.Deserialize(property.PropertyType, options));
        }

        return task;
    }

    private static bool IsShared(Type type) => type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(SharedVariable<>);
}
