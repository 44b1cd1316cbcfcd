namespace Nimbara.UI.Look;

/// <summary>Shows how much there is of something.</summary>
public abstract class Gauge : Graphic
{
    /// <summary>From 0 to 1.</summary>
    public float Value { get; set { field = value; Redraw(); } }
}
