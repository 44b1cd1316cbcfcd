namespace Nimbara.Engine;

public enum PictureFit
{
    /// <summary>As large as fits, undistorted.</summary>
    Inside,
    /// <summary>Covers the rectangle, undistorted; what sticks out is cut.</summary>
    Cover,
    Stretch,
    /// <summary>Corners keep their size, see <see cref="Picture.Slices"/>.</summary>
    NineSlice,
}

public enum FillDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
    /// <summary>Clockwise from the top.</summary>
    Radial,
}

/// <summary>Shows a sprite.</summary>
public sealed class Picture : Graphic
{
    public Picture() { }

    public Picture(string key) => Key = key;

    public Sprite? Sprite { get; set; }

    /// <summary>Shows the sprite of this key from the catalogue.</summary>
    public string Key { set => throw new NotImplementedException(); }

    public PictureFit Fit { get; set; }

    public Edges Slices { get; set; }

    /// <summary>How much of it is shown, 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    public FillDirection Direction { get; set; }

    /// <summary>Draws the shape in the colour alone.</summary>
    public bool Silhouette { get; set; }

    /// <summary>Gives the element the size at which the sprite was drawn.</summary>
    public void UseNativeSize() => throw new NotImplementedException();

    protected override void Paint(Painter painter) => throw new NotImplementedException();
}
