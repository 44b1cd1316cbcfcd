namespace Nimbara.Tutorial;

/// <summary>Reacts to presses outside the light window, which then grows for a moment.</summary>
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
