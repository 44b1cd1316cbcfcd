namespace Trelvane.Maps.Config;

/// <summary>Where the map's places come from, how near it can be seen, and how its camera leans when it comes near.</summary>
public sealed class MapConfiguration : SingletonAsset<MapConfiguration>
{
    /// <summary>The bucket in which cells with places are published. Where it has none, or is empty, those that ship with the game count.</summary>
    public string PlacesBucket { get; set; } = "";

    public float MinZoom { get; set; } = 3;
    public float MaxZoom { get; set; } = 15;
    public float InitialZoom { get; set; } = 10;

    /// <summary>In degrees, when the map is nearest.</summary>
    public float CloseupAngle { get; set; } = -45;

    public float CloseupAngleTransitionStartingZoom { get; set; } = 13.5f;
    public float CloseupAngleTransitionFinishZoom { get; set; } = 15;

    /// <summary>Whether the camera leans at all.</summary>
    public bool DoAngleChangeOnCreatureFollow { get; set; }
}
