namespace Nimbara.Tutorial;

/// <summary>A component that a step needs, and the element that it belongs to.</summary>
/// <param name="Sequence">The sequence of the step.</param>
/// <param name="Step">The type of the step.</param>
/// <param name="On">The names on the way to an element, such as "Task bar/Mission"; empty when it needs none.</param>
/// <param name="Make">Makes the component, each time the element is shown.</param>
public sealed record TutorialPlace(TutorialSequenceID Sequence, TutorialStepType Step, string On, Func<TutorialComponent> Make)
{
    private readonly string[] names = On.Split('/');

    /// <summary>The element, as soon as it can be seen.</summary>
    public Element? Find() => Scenes.FindObject(IsMeant) as Element;

    private bool IsMeant(SceneObject candidate)
    {
        if (candidate.Name != names[^1] || !candidate.IsActiveInScene || candidate is not Element)
            return false;
        var above = names.Length - 2;
        for (var at = candidate.Parent; at is not null && above >= 0; at = at.Parent)
        {
            if (at.Name == names[above])
                above--;
        }

        return above < 0;
    }
}
