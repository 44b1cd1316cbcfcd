namespace Nimbara.UI.PopUps;

/// <param name="SlideImage">Fills the screen.</param>
/// <param name="TimeToShowInSeconds">How long it stands before the next one comes.</param>
/// <param name="ZoomsIn">Comes nearer while it stands.</param>
/// <param name="FadesOut">Dissolves into the next one.</param>
/// <param name="FadeOutTimeInSeconds">How long that takes.</param>
public sealed record IntroPopupSlide(
    string SlideImage, float TimeToShowInSeconds = 4, bool ZoomsIn = true, bool FadesOut = true, float FadeOutTimeInSeconds = 1);
