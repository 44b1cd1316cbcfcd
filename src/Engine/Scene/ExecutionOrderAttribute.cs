namespace Nimbara.Engine;

/// <summary>Lower numbers start and update first; without it the order is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExecutionOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
