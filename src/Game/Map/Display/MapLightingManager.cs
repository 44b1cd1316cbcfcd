namespace Nimbara.Maps;

/// <summary>The map's main light, as far as it throws shadows.</summary>
public sealed class MapLightingManager : Component
{
    /// <summary>0 for none; 1 as the hour of the day has them.</summary>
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
