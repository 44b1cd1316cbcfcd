namespace Nimbara.UI.PopUps;

/// <summary>What is still seen of a pop-up that is closed already. It cannot be touched, and is gone in a moment.</summary>
internal static class LeavingPopup
{
    private const float Seconds = 0.25f;
    private const string Trace = "Leaving";

    /// <summary>Destroys the pop-up at once, all but its looks.</summary>
    public static void Leave(Element popup)
    {
        if (popup.Parent is { } layer && popup.IsActiveInScene && popup.Get<PopupDisplay>() is not { HasFaded: true })
        {
            var looks = new Group { BlocksTouches = false };
            var trace = new Element(Trace) { Margin = 0, Components = { looks } };
            layer.Children.Add(trace);
            trace.SiblingIndex = popup.SiblingIndex;
            foreach (var part in popup.Children.ToArray())
            {
                part.SetParent(trace, keepPlace: false);
                if (part is Panel)
                    part.ScaleTo(0.92f, Seconds).Ease(Ease.InCubic).RealTime();
            }

            looks.FadeTo(0, Seconds).Ease(Ease.InCubic).RealTime().OnCompleted(trace.Destroy);
        }

        popup.Destroy();
    }

    /// <summary>It goes over what opens next, whose glass would show it to the end otherwise.</summary>
    public static void StayAbove(Element layer)
    {
        foreach (var trace in layer.Children.Where(static part => part.Name == Trace).ToArray())
            trace.MoveToFront();
    }
}
