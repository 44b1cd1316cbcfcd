namespace Nimbara.Auth;

/// <summary>How the sign-in stands. Both events are told at each setting, also of what was set before.</summary>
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
