namespace Nimbara.AR;

public sealed class ARTrackingConfig : JsonConfigObject
{
    /// <summary>In degrees.</summary>
    public float AngleTolerance { get; set; } = 10;

    /// <summary>Per second.</summary>
    public float FillRate { get; set; } = 0.2f;
}
