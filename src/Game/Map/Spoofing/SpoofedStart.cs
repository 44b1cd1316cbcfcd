namespace Trelvane.Maps;

/// <summary>The location at which the next map opens, instead of the phone's. It applies only once.</summary>
internal static class SpoofedStart
{
    public const string HAS_LOCATION_TO_SPOOF_PLAYER_PREFS = "has_location_to_spoof";
    public const string LOCATION_TO_SPOOF_LAT_PLAYER_PREFS = "location_to_spoof_lat";
    public const string LOCATION_TO_SPOOF_LNGT_PLAYER_PREFS = "location_to_spoof_lngt";

    public static void Store(GeoCoordinate place)
    {
        StoredSettings.Set(HAS_LOCATION_TO_SPOOF_PLAYER_PREFS, 1);
        StoredSettings.Set(LOCATION_TO_SPOOF_LAT_PLAYER_PREFS, (float)place.Latitude);
        StoredSettings.Set(LOCATION_TO_SPOOF_LNGT_PLAYER_PREFS, (float)place.Longitude);
    }

    public static void Forget() => StoredSettings.Set(HAS_LOCATION_TO_SPOOF_PLAYER_PREFS, 0);

    /// <summary>Null if none is stored, or if it is not on the map.</summary>
    public static GeoCoordinate? Take()
    {
        if (StoredSettings.GetInt(HAS_LOCATION_TO_SPOOF_PLAYER_PREFS) != 1)
            return null;
        Forget();
        var place = new GeoCoordinate(
            StoredSettings.GetFloat(LOCATION_TO_SPOOF_LAT_PLAYER_PREFS), StoredSettings.GetFloat(LOCATION_TO_SPOOF_LNGT_PLAYER_PREFS));
        return place.IsOnMap ? place : null;
    }
}
