using System.Collections;

namespace Trelvane.Maps;

/// <summary>Says that the map is ready once the phone knows where it is. The map itself is still to come.</summary>
public sealed class InitializeMap : Component
{
    protected override void OnStarted() => Run(WaitForPosition());

    private static IEnumerator WaitForPosition()
    {
        Device.Location.Start();
        yield return null;
        yield return Wait.Until(static () => Device.Location.Status == LocationStatus.Running);
        EventManager.TriggerEvent(new MapInitializedEvent());
    }
}
