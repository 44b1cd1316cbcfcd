namespace Nimbara.Tutorial;

/// <summary>Watches for what completes a step.</summary>
public abstract class TutorialComponent : Component;
