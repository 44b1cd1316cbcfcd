namespace Nimbara.Creatures;

/// <summary>Lets a creature show that it is happy.</summary>
public sealed class CreatureAnimationController : Controller<CreatureModel, CreatureAnimationView>
{
    public void TriggerEmote()
    {
        if (View is not { Animators: { Count: > 0 } animators })
        {
            Log.Error("No animators found for creature");
            return;
        }

        animators.ForEach(static animator => animator.Emote = true);
    }
}
