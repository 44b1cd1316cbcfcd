namespace Nimbara.Creatures;

/// <summary>Finds the animators of the creature's body, or of all bodies of a swarm.</summary>
public sealed class CreatureAnimationView : View
{
    public CreatureAnimationController AnimationController { get; } = new();

    public List<CreatureAnimator> Animators { get; private set; } = [];

    protected override void OnStarted()
    {
        Animators = Owner.GetAllInChildren<CreatureAnimator>(includeInactive: true);
        if (Animators.Count == 0)
            Log.Error("No animators found for creature");
    }
}
