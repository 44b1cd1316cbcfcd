using System.Globalization;

namespace Trelvane.Maps;

/// <summary>Lets developers play at another location: immediately if there is a map, or else when the map next opens.</summary>
public sealed class LocationSpooferController : Controller<LocationSpooferModel, LocationSpooferView>
{
    private TrelvaneMapManager? mapManager;

    public Map? Map => mapManager?.Map;

    public void Initialize(TrelvaneMapManager? manager, LocationSpooferModel model)
    {
        Initialize(model);
        mapManager = manager;
    }

    /// <param name="index">0 for a location that the developer types in.</param>
    public void SelectLocation(int index)
    {
        if (index <= 0)
            return;
        var place = Model.Locations[index - 1];
        View.LatInputField.Text = place.Latitude.ToString(CultureInfo.CurrentCulture);
        View.LongInputField.Text = place.Longitude.ToString(CultureInfo.CurrentCulture);
    }

    public void JumpToLocation()
    {
        if (Read() is { } place)
            mapManager?.SpoofLocation(place);
        else
            SayUnreadable();
    }

    /// <param name="manualInput">Whether a place is still being typed.</param>
    public void StoreSelectedLocation(bool manualInput)
    {
        if (Read() is { } place)
            SpoofedStart.Store(place);
        else if (!manualInput)
            SayUnreadable();
    }

    public void CancelStoredSelection() => SpoofedStart.Forget();

    private GeoCoordinate? Read() =>
        double.TryParse(View.LatInputField.Text, CultureInfo.CurrentCulture, out var latitude)
        && double.TryParse(View.LongInputField.Text, CultureInfo.CurrentCulture, out var longitude)
        && new GeoCoordinate(latitude, longitude) is { IsOnMap: true } place
            ? place
            : null;

    private static void SayUnreadable() => Log.Error($"{typeof(LocationSpooferController).FullName} COULD NOT PARSE INPUTS");
}
