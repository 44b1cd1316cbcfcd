namespace Nimbara.Maps.Geocode;

/// <summary>Lets stories mention where the player is.</summary>
public sealed class PlayerLocalityInfoController : Controller<PlayerLocalityInfoModel, PlayerLocalityInfoView>
{
    public async void RefreshLocalGeocodeInfo(GeoCoordinate coordinate)
    {
        try
        {
            OnGeocoderResponse(await ReverseGeocoder.Find(coordinate, Model.GeocodeLevels));
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private void OnGeocoderResponse(List<string> names)
    {
        if (names is not [var name, ..])
            return;
        Log.Info($"Setting Locality Too: {name}");
        EventManager.TriggerEvent(new NimbaraMessengerStringSubstitutorUpdateEvent(Model.LocationStringSubKey, name));
    }
}
