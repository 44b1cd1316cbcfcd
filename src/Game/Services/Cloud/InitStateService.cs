using System.Collections;

namespace Drennic.Cloud;

/// <summary>Does nothing itself, but the store's step waits for it.</summary>
public sealed class InitStateService : GameInitStep
{
    protected override IEnumerator Run()
    {
        Status = StepStatus.COMPLETE;
        yield return null;
    }
}
