namespace Nimbara.CloudFunctions;

/// <summary>Whether a text would hurt somebody who reads it.</summary>
public sealed class IsProfane : ACloudFunction
{
    protected override string FunctionId => "CheckProfanity";

    public Task<bool> RunAsync(string str) => RunAsync<bool>(new() { ["WordString"] = str });
}
