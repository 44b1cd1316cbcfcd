using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

public enum PictureFit
{
    /// <summary>As large as fits, undistorted.</summary>
    Inside,
    /// <summary>Covers the rectangle, undistorted; the rest is cut off.</summary>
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
    private string? wanted;

    public Picture() { }

    public Picture(string key) => Key = key;

    public Sprite? Sprite
    {
        get
        {
            if (wanted is not null)
            {
                field = Assets.TryLoad<Sprite>(wanted, out var found) ? found : Sprite.Missing;
                wanted = null;
            }

            return field;
        }
        set
        {
            wanted = null;
            field = value;
            Redraw();
        }
    }

    /// <summary>Shows the asset with this key, loaded when it is first needed.</summary>
    public string Key
    {
        set
        {
            wanted = value;
            Redraw();
        }
    }

    public PictureFit Fit { get; set { field = value; Redraw(); } }

    /// <summary>What <see cref="PictureFit.Cover"/> keeps where it has to cut: the middle, or more of a side.</summary>
    public Vector2 Focus { get; set { field = value; Redraw(); } } = Side.Center;

    /// <summary>The parts of the sprite that a nine-slice never stretches, in units of the sprite's own size.</summary>
    public Edges Slices { get; set { field = value; Redraw(); } }

    /// <summary>How much of it is visible, from 0 to 1, as in a progress bar.</summary>
    public float Amount { get; set { field = value; Redraw(); } } = 1;

    public FillDirection Direction { get; set { field = value; Redraw(); } }

    /// <summary>Draws only the shape, in <see cref="Graphic.Color"/>.</summary>
    public bool Silhouette { get; set { field = value; Redraw(); } }

    /// <summary>Follows the shape of the sprite.</summary>
    public Shadow Shadow { get; set { field = value; Redraw(); } }

    /// <summary>Whether its sprite has not been loaded yet.</summary>
    internal bool IsUnread => wanted is not null;

    /// <summary>Whether loading the sprite means reading a file.</summary>
    internal bool NeedsFile => wanted is not null && !Assets.IsRead<Sprite>(wanted);

    /// <summary>Loads the sprite. May be called on any thread, as long as no other one uses this picture.</summary>
    internal void Read() => _ = Sprite;

    /// <summary>The largest bounds that any sprite can have here, relative to the element's lower left corner.</summary>
    internal SKRect Reach(Vector2 size)
    {
        var shadow = 3 * Shadow.Blur + Math.Max(Math.Abs(Shadow.Offset.X), Math.Abs(Shadow.Offset.Y));
        return new SKRect(-shadow, -shadow, size.X + shadow, size.Y + shadow);
    }

    /// <summary>Gives the element the original size of the sprite.</summary>
    public void UseNativeSize()
    {
        if (Sprite is { } sprite)
            Element.Size = sprite.Size;
    }

    protected override void Paint(Painter painter)
    {
        if (Sprite is not { } sprite || Amount <= 0)
            return;
        var area = new Rect(0, 0, painter.Size.X, painter.Size.Y);
        var place = Place(sprite.Size, area);
        if (Shadow.Color.A > 0)
            painter.Picture(sprite, Rect.Around(place.Center + Shadow.Offset, place.Size), Shadow.Color, silhouette: true, Shadow.Blur);
        using var part = Amount < 1 ? painter.Clip(Part(place)) : null;
        using var cut = Fit is PictureFit.Cover ? painter.Clip(Outline.Rounded(area, 0)) : null;
        if (Fit is PictureFit.NineSlice)
            ((CanvasPainter)painter).Slices(sprite, Slices, Color.White, Silhouette);
        else
            Repeat(sprite, place, painter);
    }

    /// <summary>Draws it once, or as often as a wide window has room for it at both sides.</summary>
    private void Repeat(Sprite sprite, Rect place, Painter painter)
    {
        var beside = RunsOn ? (int)MathF.Ceiling(place.Left / place.Width - 0.001f) : 0;
        for (var copy = -beside; copy <= beside; copy++)
            painter.Picture(sprite, place with { Left = place.Left + copy * place.Width }, Color.White, Silhouette);
    }

    private Rect Place(Vector2 sprite, Rect area)
    {
        var (across, up) = (area.Width / sprite.X, area.Height / sprite.Y);
        return Fit switch
        {
            PictureFit.Inside => Rect.Around(area.Center, sprite * Math.Min(across, up)),
            PictureFit.Cover => Covering(sprite * Math.Max(across, up)),
            _ => area,
        };

        Rect Covering(Vector2 size)
        {
            var corner = (area.Size - size) * Focus;
            return new Rect(corner.X, corner.Y, size.X, size.Y);
        }
    }

    private Outline Part(Rect place) => Direction switch
    {
        FillDirection.LeftToRight => Outline.Rounded(place with { Width = place.Width * Amount }, 0),
        FillDirection.RightToLeft => Outline.Rounded(place.Inset(new Edges(place.Width * (1 - Amount), 0, 0, 0)), 0),
        FillDirection.BottomToTop => Outline.Rounded(place with { Height = place.Height * Amount }, 0),
        FillDirection.TopToBottom => Outline.Rounded(place.Inset(new Edges(0, 0, 0, place.Height * (1 - Amount))), 0),
        _ => Outline.Sector(place.Center, place.Size.Length() / 2, 0, Amount),
    };
}
