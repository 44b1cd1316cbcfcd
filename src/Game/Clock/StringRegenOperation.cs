namespace Nimbara.Operations;

/// <summary>An operation that completes with a text, to tell which of many it was.</summary>
public sealed class StringRegenOperation : Operation
{
    private readonly string value = "";

    public StringRegenOperation() { }

    public StringRegenOperation(OperationState? state, string value) : base(state) => this.value = value;

    public event Action<string>? OnOperationComplete;

    protected override void TellCompletion()
    {
        OnOperationComplete?.Invoke(value);
        base.TellCompletion();
    }
}
