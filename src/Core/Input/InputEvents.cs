namespace Trelvane.Core.Events;

public abstract class InputEvent : CatalogueEvent;

/// <summary>Requests that the selection is cleared.</summary>
public sealed class InputDeselectEvent : InputEvent;

public sealed class InputSwipeEvent : InputEvent
{
    public InputSwipeEvent(SwipeDirection swipeDirection)
    {
        SwipeDirection = swipeDirection;
        if (swipeDirection == SwipeDirection.UNDEFINED)
            Log.Error("Swipe direction cannot be undefined.");
    }

    public SwipeDirection SwipeDirection { get; }
}

public abstract class LocationEvent : CatalogueEvent;

/// <summary>The player's location changed.</summary>
/// <param name="currentGpsPosition">Longitude and latitude in degrees.</param>
public sealed class LocationUpdatedEvent(Vector2 currentGpsPosition) : LocationEvent
{
    public Vector2 CurrentGpsPosition { get; } = currentGpsPosition;
}
