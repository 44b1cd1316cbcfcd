using static Nimbara.Maps.POI.TetherController;

namespace Nimbara.Maps.POI;

/// <summary>Shows the state of a place on the map: a pin, a countdown, or a reward to claim.</summary>
public sealed class TetherMapUI : Component
{
    private static readonly Color techReticleColor = Color.Hex("8FE6E2");
    private static readonly Color harvesterReticleColor = Color.Hex("CFF08A");
    private static readonly Color feederReticleColor = Color.Hex("C9B8FF");
    private static readonly Color defaultReticleColor = Color.White;

    /// <summary>Shown at a place without a tether.</summary>
    public required Pin ReadyState { get; init; }

    /// <summary>The countdown.</summary>
    public required SceneObject InProgressState { get; init; }

    public required SceneObject CompletedState { get; init; }

    public required TimerUI ProgressionTimer { get; init; }

    /// <summary>A ring round the selected place.</summary>
    public required Renderer Reticle { get; init; }

    /// <summary>Says on the pin what the place asks for.</summary>
    public void Show(TetherType type) => ReadyState.Show(TetherColorPainter.PictureOf(type), TetherColorPainter.GetColorByType(type).Dark);

    public void SetState(TetherProgressionState state, Operation? op)
    {
        ReadyState.Active = state == TetherProgressionState.READY;
        InProgressState.Active = state == TetherProgressionState.IN_PROGRESS;
        CompletedState.Active = state == TetherProgressionState.COMPLETED;
        if (op is not null && state == TetherProgressionState.IN_PROGRESS)
            ProgressionTimer.Configure(op.Duration, op.Remaining);
    }

    public void SetReticleVisibility(bool visible, TetherType tetherType)
    {
        Reticle.Owner.Active = visible;
        Reticle.Material.Set("color", tetherType switch
        {
            TetherType.Tech => techReticleColor,
            TetherType.Creature => feederReticleColor,
            TetherType.Harvest => harvesterReticleColor,
            _ => defaultReticleColor,
        });
    }
}
