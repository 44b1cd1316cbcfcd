namespace Drennic.Cloud.Function;

/// <summary>One function of the back end, with the parameters that it takes.</summary>
public abstract class ACloudFunction
{
    private FunctionService? service;

    protected abstract string FunctionId { get; }

    public void Bind(FunctionService service) => this.service = service;

    protected Task<T?> RunAsync<T>(Dictionary<string, object> parameters) =>
        service?.RunAsync<T>(FunctionId, parameters) ?? throw new InvalidOperationException($"{this} is not registered.");
}
