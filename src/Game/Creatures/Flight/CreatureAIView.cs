using System.Collections;

namespace Nimbara.Creatures;

/// <summary>Holds the path of a creature, and lets it fly frame by frame.</summary>
public sealed class CreatureAIView : View
{
    private readonly Subscriptions subscriptions = new();

    /// <summary>When it was switched off; below 0 when it never was.</summary>
    private double timeBuffer = -1;

    /// <summary>Set when it is bound.</summary>
    public CreatureAIController? AiController { get; set; }

    /// <summary>The land below its path. The path stays there when the map moves; without one it stays with the player.</summary>
    public GeoCoordinate? Anchor { get; init; }

    /// <summary>Another creature is in the way.</summary>
    public bool IsColliding { get; set; }

    protected override void OnCreated()
    {
        subscriptions.Add<ActiveMapChangedEvent>(OnActiveMapChanged);
        subscriptions.Add<CoreChangeGameModeEvent>(e => AiController?.CurrentGameMode = e.GameMode);
    }

    protected override void OnEnabled()
    {
        if (AiController is { } controller && timeBuffer >= 0)
            controller.UpdateState((float)(Clock.Time - timeBuffer), isSmooth: true);
    }

    protected override void OnLateUpdate()
    {
        if (AiController is not { } controller)
            return;
        if (Anchor is { } place)
            // Through the camera, the whole sky is turned to where it truly stands.
            Owner.LocalPosition = controller.MapRef.ToWorld(place);
        controller.UpdateState(Clock.Delta, isSmooth: true);
    }

    protected override void OnDisabled() => timeBuffer = Clock.Time;

    protected override void OnDestroyed() => subscriptions.End();

    private void OnActiveMapChanged(ActiveMapChangedEvent e)
    {
        if (Owner.IsActiveInScene)
            Run(MoveTo(e.NewActiveMap));
        else
            AiController?.MapRef = e.NewActiveMap;
    }

    /// <summary>Goes over to where it is on another map, without being seen on its way.</summary>
    private IEnumerator MoveTo(Map map)
    {
        if (AiController is not { } controller)
            yield break;
        controller.MapRef = map;
        yield return Wait.EndOfFrame;
        controller.ForgetSmoothing();
        yield return Wait.EndOfFrame;
        controller.UpdateState(0, isSmooth: false);
    }
}
