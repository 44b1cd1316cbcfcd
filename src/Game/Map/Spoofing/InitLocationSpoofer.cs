using System.Collections;

namespace Nimbara.Maps;

/// <summary>Forgets where a developer wanted to start last time, and offers the places anew.</summary>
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
