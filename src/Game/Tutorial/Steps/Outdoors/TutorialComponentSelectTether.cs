namespace Nimbara.Tutorial;

/// <summary>Leads the player to a place a few steps away, at which something can be left.</summary>
public sealed class TutorialComponentSelectTether : TutorialMapComponent
{
    public const string Kind = "tether";

    private WorldMark? mark;

    protected override void BeginTutorialStep()
    {
        EventManager.TriggerEvent(new LockCreatureInfoViewEvent(true));
        TetherController? tether = null;
        EventManager.TriggerEvent(new TetherGetTutorialTetherEvent(found => tether = found));
        if (tether?.Pin is not { } pin)
        {
            EventManager.TriggerEvent(new LockCreatureInfoViewEvent(false));
            return;
        }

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
            PointAt(mark.Place);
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
    }
}
