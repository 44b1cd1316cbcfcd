namespace Trelvane.Core.Behaviour;

/// <summary>A variable that several tasks of a tree read and write.</summary>
public class SharedVariable<T>
{
    public T? Value { get; set; }
}
