using System.Collections;

namespace Nimbara.Maps;

/// <summary>Forgets the location that a developer chose last time, and lets them choose again.</summary>
public sealed class InitLocationSpoofer : GameInitStep
{
    /// <summary>Null where nobody may choose.</summary>
    public LocationSpooferView? LocationSpoofer { get; init; }

    protected override IEnumerator Run()
    {
        yield return null;
        SpoofedStart.Forget();
        LocationSpoofer?.InitializeWithoutMapManager(LocationSpooferModel.Configured());
        Status = StepStatus.COMPLETE;
    }
}
