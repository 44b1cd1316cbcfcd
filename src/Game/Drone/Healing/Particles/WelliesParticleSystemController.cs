using System.Collections;

namespace Nimbara.CreatureWellness;

/// <summary>Controls how the wellies whirl round a creature during its healing.</summary>
public sealed class WelliesParticleSystemController : Controller<WelliesParticleSystemModel, WelliesParticleSystemView>
{
    /// <summary>How much faster they fly at the moment of the cure.</summary>
    private const float Release = 50;

    private readonly Subscriptions subscriptions = new();

    private Whirl Wellies => View.WelliesParticleSystem;

    public override void BindView(WelliesParticleSystemView view)
    {
        base.BindView(view);
        Wellies.Owner.Active = false;
    }

    public void Subscribe()
    {
        subscriptions.Add<BeginWelliesParticleEmissionEvent>(_ => Wellies.Owner.Active = Wellies.IsPlaying = true);
        subscriptions.Add<EndWelliesParticleEmissionEvent>(_ => End());
        subscriptions.Add<ResetWelliesParticleEvent>(_ => Reset());
        subscriptions.Add<WelliesReceivedParticleEvent>(_ =>
        {
            Wellies.SpeedModifier += Model.WellySpeedUpStep;
            View.Run(Burst());
        });
        subscriptions.Add<ChargeFullWelliesParticleEvent>(_ =>
        {
            Wellies.IsPlaying = true;
            (Wellies.OrbitalZ, Wellies.SpeedModifier) = (Model.ChargeUpFactor, Model.WellyFinalStep);
        });
        subscriptions.Add<WelliesHealCreatureParticleEvent>(_ =>
        {
            View.Run(Heal());
            View.Run(Burst());
        });
        End();
    }

    public void Unsubscribe() => subscriptions.End();

    private void End()
    {
        Reset();
        Wellies.Owner.Active = false;
    }

    private void Reset()
    {
        (Wellies.SpeedModifier, Wellies.OrbitalZ) = (Model.WellyInitialStep, Model.InitChargeUpFactor);
        View.ExplosionParticleSystem.Owner.Active = false;
    }

    private IEnumerator Burst()
    {
        var burst = View.ExplosionParticleSystem;
        burst.Clear();
        yield return null;
        burst.Owner.Active = false;
        yield return null;
        burst.Owner.Active = true;
        burst.Burst(View.BurstSize);
    }

    private IEnumerator Heal()
    {
        yield return null;
        (Wellies.OrbitalZ, Wellies.SpeedModifier) = (Model.ChargeUpFactor * Release, Model.WellyFinalStep * Release);
        yield return null;
        yield return Wait.Seconds(0.25);
        (Wellies.SpeedModifier, Wellies.OrbitalZ, Wellies.IsPlaying) = (Model.WellyInitialStep, Model.InitChargeUpFactor, false);
    }
}
