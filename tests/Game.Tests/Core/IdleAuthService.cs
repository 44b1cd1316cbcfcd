namespace Nimbara.Game.Tests.Core;

/// <summary>Signs nobody in or out. Tests set who is signed in themselves.</summary>
internal abstract class IdleAuthService : AuthService
{
    public override bool BeginCreateAccount(AuthProviderId provider) => false;

    public override bool BeginUpgradeAnonymousAccount(AuthProviderId provider, Func<Task<AccountMergeStrategy>> askForStrategy,
        AccountMergeContext context, AccountMergePreexistingState state) => false;

    public override bool BeginLogOut() => false;
}
