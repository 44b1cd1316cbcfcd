namespace Nimbara.Tutorial;

/// <summary>Leads the player to a place a few steps away, at which something can be left.</summary>
public sealed class TutorialComponentSelectTether : TutorialMapComponent
{
    public const string Kind = "tether";

    private WorldMark? mark;

    /// <summary>The player may have left the only item at another place already.</summary>
    protected override bool CanBegin => base.CanBegin && FindTether() is { Pin: not null, AvailableTethers.Count: > 0 };

    protected override void BeginTutorialStep()
    {
        var pin = FindTether()!.Pin!;
        EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
        EventManager.TriggerEvent(new CoreHideUIEvent(true));
        EventManager.TriggerEvent(new AnimateOrbitZoomEvent(0.35f, 1, lockZoom: false));
        EventManager.TriggerEvent(new MoveCameraRigEvent(pin.Position, isAnimated: true, duration: 0.2f, () =>
        {
            EventManager.TriggerEvent(new CoreHideUIEvent(false));
            if (!HasBegun)
                return;
            mark = Owner.AddChild(new WorldMark(pin, Maps.Pin.HeadHeight));
            Say(default, mark.Place);
            Darken(mark.Place, follows: true);
            // The pin is smaller than the light around it.
            PointAt(mark.Place, new Vector3(-22, 22, 0));
        }));
        EventManager.TriggerEvent(new MapFreezeEvent(true));
    }

    protected override void ExitTutorialStep()
    {
        RemoveDarkening();
        HideFinger();
        mark?.Destroy();
        EventManager.TriggerEvent(new CoreHideUIEvent(false));
        EventManager.TriggerEvent(new MapFreezeEvent(false));
        EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
    }

    private static TetherController? FindTether()
    {
        TetherController? tether = null;
        EventManager.TriggerEvent(new TetherGetTutorialTetherEvent(found => tether = found));
        return tether;
    }
}
