namespace Nimbara.Maps;

/// <summary>Sets how strong the shadows on the map are.</summary>
public sealed class MapLightingManager : Component
{
    /// <summary>From 0 for none to 1 for the full strength at this time of day.</summary>
    public float ShadowStrength
    {
        get;
        set
        {
            field = value;
            Material.Global.Set("shadowStrength", value);
        }
    } = 1;
}
