using System.Collections;

namespace Drennic.Cloud;

/// <summary>Has nothing to do of its own; the store waits for it.</summary>
public sealed class InitStateService : GameInitStep
{
    protected override IEnumerator Run()
    {
        Status = StepStatus.COMPLETE;
        yield return null;
    }
}
