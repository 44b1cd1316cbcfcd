namespace Nimbara.CloudFunctions;

/// <summary>Lets in who is signed in and has developers' rights.</summary>
public sealed class IsSuperUserToggleCondition : DebugLongPressPassthroughButton.ToggleCondition
{
    public override Task<bool> Passes() => IsSuperUser.Get();
}
