namespace Nimbara.Tutorial;

/// <summary>The part of the screen that stays light, and that alone can be touched. Its rim shines.</summary>
public sealed class DarkWindow : Element
{
    /// <summary>A source smaller than this counts as having no size.</summary>
    private const float MinMaskSize = 0.001f;

    private const float RimWidth = 9;

    private readonly Picture formRim = new() { Fit = PictureFit.Stretch, Silhouette = true, Shadow = new(default, 14, Color.White.At(0.8f)) };
    private readonly Shape roundRim = new() { Fill = Color.White, Shadow = new(default, 14, Color.White.At(0.8f)) };
    private readonly Element rim;
    private readonly Element opening = new("Opening") { Margin = 0 };

    /// <summary>For the sign at the corner of what is shown, half of which stands outside.</summary>
    private readonly Element corner = new("Corner") { At = Side.BottomLeft, Pivot = Side.Center };

    private readonly Hole[] holes;
    private readonly Sprite? defaultMaskSprite = Assets.TryLoad<Sprite>("tutorial/window", out var sprite) ? sprite : null;

    public DarkWindow(Graphic darkening) : base("Window")
    {
        (At, Size) = (Side.BottomLeft, new Vector2(180, 156));
        DefaultSize = Size;
        rim = new Element("Rim") { Margin = -RimWidth, Components = { formRim, roundRim } };
        holes = Open(opening);
        foreach (var hole in Open(corner))
            hole.Corner = float.MaxValue;
        Children.Add([rim, opening, corner]);

        Hole[] Open(Element place)
        {
            Hole[] made = [new() { From = darkening }, new() { From = formRim }, new() { From = roundRim }];
            foreach (var hole in made)
                place.Components.Add(hole);
            return made;
        }
    }

    /// <summary>The sprite that gives it its form; null when it has the form of what it shows.</summary>
    public Sprite? Form { get; private set; }

    /// <summary>Whether its rim can be seen.</summary>
    public bool IsVisible { set => rim.Active = value; }

    private Vector2 DefaultSize { get; }

    /// <summary>Puts the window over the target.</summary>
    public void Show(Element? target, Sprite? form, Vector3 offset, float scale)
    {
        Form = form;
        LocalScale = new Vector3(scale);
        if (target is not null)
        {
            Pivot = target.Pivot;
            var size = target.Rect.Size * new Vector2(target.Scale.X, target.Scale.Y);
            Size = size.Length() > MinMaskSize ? size : form?.Size ?? DefaultSize;
            Position = target.Position + offset;
        }

        // Tiles are hexagons, and most other things have round corners.
        var sprite = form ?? (target is null || target.Get<Shape>() is { Form: ShapeForm.Hexagon } ? defaultMaskSprite : null);
        var rounding = target?.Get<Shape>()?.Corner ?? (target?.Get<ButtonSurface>() is { Round: true } ? Height : MathF.Min(Height / 3, 34));
        (formRim.Enabled, roundRim.Enabled) = (sprite is not null, sprite is null);
        (formRim.Sprite, roundRim.Corner) = (sprite, rounding + RimWidth);
        foreach (var hole in holes)
            (hole.Sprite, hole.Corner) = (sprite, rounding);
        var sign = target?.Find(static part => part is CornerSign or Badge && part.IsActiveInScene) as Element;
        corner.Active = sign is not null;
        if (sign is not null)
            (corner.Size, corner.Position) = (sign.Rect.Size, sign.Position + offset);
    }

    /// <summary>Swells for a moment, to show the player where to press.</summary>
    public void Swell()
    {
        Tweens.Kill(rim);
        rim.LocalScale = Vector3.One;
        rim.PunchScale(new Vector3(0.12f), 0.4f, vibrations: 5, elasticity: 0.5f).Owner(rim).RealTime();
    }
}
