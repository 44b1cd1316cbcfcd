namespace Nimbara.UI;

public abstract class VirtualJoystickEvents(Vector2 inputDirection) : CatalogueEvent
{
    public Vector2 InputDirection { get; } = inputDirection;
}

/// <summary>The stick was moved. Raised for each movement.</summary>
public sealed class OnVirtualJoystickDragStart(Vector2 inputDirection) : VirtualJoystickEvents(inputDirection);

/// <summary>The stick was let go.</summary>
public sealed class OnVirtualJoystickDragEnd(Vector2 inputDirection) : VirtualJoystickEvents(inputDirection);
