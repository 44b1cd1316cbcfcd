namespace Nimbara.CloudFunctions;

/// <summary>Passes if the player is signed in and has developers' rights.</summary>
public sealed class IsSuperUserToggleCondition : DebugLongPressPassthroughButton.ToggleCondition
{
    public override Task<bool> Passes() => IsSuperUser.Get();
}
