using System.Collections;

namespace Trelvane.Maps;

/// <summary>Opens the map at the phone's first position.</summary>
public sealed class InitializeMap(Map map) : Component
{
    protected override void OnStarted() => Run(Open());

    protected override void OnDestroyed() => Device.Location.Moved -= Apply;

    private IEnumerator Open()
    {
        // A fix every second, also in a slow walk: the land glides under the player.
        Device.Location.Start(distance: 0);
        yield return null;
        map.Initialize(new GeoCoordinate(0, 0), (int)MapConfiguration.Current.InitialZoom);
        Log.Info("Map initialized.");
        if (Device.Location.Status == LocationStatus.Running)
        {
            Log.Info("Already have a location.");
            Apply(Device.Location.LastFix);
        }
        else
        {
            Device.Location.Moved += Apply;
        }
    }

    private void Apply(LocationFix fix)
    {
        Device.Location.Moved -= Apply;
        var place = new GeoCoordinate(fix.Latitude, fix.Longitude);
        Log.Info($"{TrelvaneMapsModule.LOG_TAG}: <b>Updated Map location to </b>{place.ToMapText()}");
        map.MoveTo(place, map.Zoom);
        EventManager.TriggerEvent(new MapInitializedEvent());
    }
}
