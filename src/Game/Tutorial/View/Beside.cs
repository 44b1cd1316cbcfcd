namespace Nimbara.Tutorial;

/// <summary>Takes presses beside the window, which swells in answer.</summary>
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
