namespace Nimbara.Maps.POI;

/// <summary>The light over a tether, in the colour of what it is for.</summary>
public sealed class TetherBeam(Material beamLine) : Component
{
    private const float Opacity = 0.75f;

    public void SetLineColour(Color colour) => beamLine.Set("color", colour.At(Opacity));
}
