namespace Nimbara.Tutorial;

/// <summary>Takes the presses beside the window. The window answers, and nothing else does.</summary>
internal sealed class Beside(TutorialView view) : Component, IPress
{
    void IPress.OnPress(PointerEvent pointer)
    {
        if (view.LetsThrough)
            view.RemoveDarken();
        else
            view.InverseMask.Swell();
    }
}
