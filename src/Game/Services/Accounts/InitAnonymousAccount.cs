using System.Collections;
using static Trelvane.Core.Authentication.AuthOperation;

namespace Nimbara.Auth;

/// <summary>Gives every player an account: an anonymous one, until they sign in.</summary>
public sealed class InitAnonymousAccount : GameInitStep
{
    private const string LogTag = "[InitAnonymousAccount]";

    protected override IEnumerator Run()
    {
        if (AuthService.Instance is not { } accounts)
        {
            Fail("AuthService is null.  This init step must have a dependency on the AuthService init step.");
            yield break;
        }

        if (accounts.Operation.State == OpState.Busy)
            Log.Info($"{LogTag}: Waiting for AuthService to become idle");
        yield return Wait.Until(() => accounts.Operation.State != OpState.Busy);
        // Somebody may have been signed in meanwhile.
        if (accounts.User is null)
        {
            Log.Info($"{LogTag}: Creating initial anonymous account");
            if (!accounts.BeginCreateAccount(AuthProviderId.Anonymous))
            {
                Fail("Failed to begin creation of anonymous account");
                yield break;
            }

            yield return Wait.Until(() => accounts.Operation.State != OpState.Busy);
            if (accounts.Operation.State != OpState.Succeeded)
            {
                Fail("Failed to create anonymous account");
                yield break;
            }
        }

        Status = StepStatus.COMPLETE;
    }
}
