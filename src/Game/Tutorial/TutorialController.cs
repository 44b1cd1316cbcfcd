namespace Nimbara.Tutorial;

/// <summary>Leads the player through the tutorial's steps.</summary>
public sealed class TutorialController;
