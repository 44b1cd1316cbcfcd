namespace Nimbara.Operations;

/// <summary>Tells a text when it completes: which of many things it concerns.</summary>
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
