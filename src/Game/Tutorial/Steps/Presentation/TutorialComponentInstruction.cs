using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Lets the step's words stand beside the element that it sits on.</summary>
public sealed class TutorialComponentInstruction : TutorialPresentation
{
    private const float LayoutTime = 0.25f;

    /// <summary>In the element's own coordinates.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Waits until the layout is done.</summary>
    public bool WaitForRender { get; init; }

    public float ExtraWaitTime { get; init; }

    protected override IEnumerator Show()
    {
        if (WaitForRender)
            yield return Wait.Seconds(ExtraWaitTime + LayoutTime);
        Say(At(Owner, Offset), Element);
    }
}
