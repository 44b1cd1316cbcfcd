namespace Nimbara.Drone;

/// <summary>Lets the arrow keys, or W, A, S and D, move the stick.</summary>
public sealed class JoystickKeys(Element ring, Element knob) : Component
{
    private Vector2 direction;

    protected override void OnUpdate()
    {
        var wanted = Keys.Way;
        if (wanted != Vector2.Zero)
            wanted = Vector2.Normalize(wanted);
        if (wanted == direction)
            return;
        direction = wanted;
        knob.Offset = direction * ring.Width * 0.4f;
        if (direction == Vector2.Zero)
        {
            EventManager.TriggerEvent(new OnVirtualJoystickDragEnd(direction));
            return;
        }

        EventManager.TriggerEvent(new OnVirtualJoystickDragStart(direction));
        EventManager.TriggerEvent(new CreatureScanningJoystickMovedEvent());
    }
}
