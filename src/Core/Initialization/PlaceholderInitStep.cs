using System.Collections;

namespace Trelvane.Initialization;

/// <summary>Keeps the place of a step in the order of the start until its service exists.</summary>
public abstract class PlaceholderInitStep : GameInitStep
{
    protected override IEnumerator Run()
    {
        Status = StepStatus.COMPLETE;
        yield break;
    }
}
