namespace Nimbara.Engine;

/// <summary>A still of the screen as it was drawn below this element, blurred.</summary>
public sealed class Backdrop : Graphic
{
    /// <summary>In units of the canvas.</summary>
    public float Blur { get; set; } = 18;

    /// <summary>Takes the still again, at the end of this frame.</summary>
    public void Capture() => throw new NotImplementedException();

    protected override void Paint(Painter painter) => throw new NotImplementedException();
}
