namespace Nimbara.Tutorial;

/// <summary>The tutorial as it was authored, in <c>content/tutorial/tutorial.json</c>.</summary>
public sealed class TutorialModel : Model
{
    /// <summary>Its version, for analytics.</summary>
    public string TutorialID { get; set; } = "";

    /// <summary>Progress counts from this sequence on: who has not completed it begins anew.</summary>
    public TutorialSequenceID TutorialSequenceSaveCheckpoint { get; set; }
}
