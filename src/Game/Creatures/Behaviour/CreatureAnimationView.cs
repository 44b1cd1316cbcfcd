namespace Nimbara.Creatures;

/// <summary>Knows what moves the creature's body, or the bodies of a swarm.</summary>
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
