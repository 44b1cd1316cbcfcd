namespace Nimbara.CloudFunctions;

/// <summary>Whether a text holds words that nobody should have to read.</summary>
public sealed class IsProfane : ACloudFunction
{
    protected override string FunctionId => "CheckProfanity";

    public Task<bool> RunAsync(string str) => RunAsync<bool>(new() { ["WordString"] = str });
}
