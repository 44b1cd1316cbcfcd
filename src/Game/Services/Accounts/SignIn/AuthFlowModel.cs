namespace Nimbara.Auth;

/// <summary>The state of the sign-in. Both events are raised whenever a value is set, even to what it was.</summary>
public sealed class AuthFlowModel : Model
{
    public event Action<AuthFlowStep>? StepChanged;

    public event Action<AccountMergeStrategy>? StrategyChanged;

    public AuthFlowStep Step
    {
        get;
        set
        {
            field = value;
            StepChanged?.Invoke(value);
        }
    }

    /// <summary>What the player chose last.</summary>
    public AccountMergeStrategy Strategy
    {
        get;
        set
        {
            field = value;
            StrategyChanged?.Invoke(value);
        }
    }

    public IReadOnlyList<AuthProviderId> Providers { get; set; } = [];
}
