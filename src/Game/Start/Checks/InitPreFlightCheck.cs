using System.Collections;

namespace Nimbara.PreFlight;

/// <summary>The game needs a connection. Without one the start ends here, and the player can only try again.</summary>
public sealed class InitPreFlightCheck : GameInitStep
{
    public required SceneObject OfflineUIPrompt { get; init; }

    /// <summary>Whether <see cref="VerifyServerUrl"/> must answer, too.</summary>
    public bool VerifyServerEnable { get; init; }

    public string VerifyServerUrl { get; init; } = "";

    public bool VerifyServerHeaderOnly { get; init; }

    protected override IEnumerator Run()
    {
        var isOnline = Device.IsOnline;
        if (isOnline)
        {
            var probe = RequestRemoteServer();
            yield return probe;
            isOnline = probe.Result;
        }

        if (isOnline)
        {
            Status = StepStatus.COMPLETE;
            yield break;
        }

        OfflineUIPrompt.Active = true;
        Fail("There is no connection.");
    }

    /// <summary>Any answer will do, even one that cannot be read.</summary>
    private async Task<bool> RequestRemoteServer()
    {
        if (!VerifyServerEnable)
            return true;
        var answer = await (VerifyServerHeaderOnly ? Web.Head(VerifyServerUrl) : Web.Get(VerifyServerUrl));
        return answer.Outcome is WebOutcome.Success or WebOutcome.Unreadable;
    }
}
