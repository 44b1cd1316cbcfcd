namespace Drennic.Merge;

/// <summary>The evening behind the board. One drawing, because it fills the screen in every frame.</summary>
public sealed class BoardSky : Graphic
{
    private static readonly (Vector2 Place, float Width, float Opacity)[] clouds =
        [(new(66, -16), 840, 0.42f), (new(967, -28), 1008, 0.45f), (new(527, -88), 924, 0.5f)];

    /// <summary>Without its weather.</summary>
    public static Fill Evening { get; } = new Fill.Linear(90,
        (0, Color.Hex("58B3C1")), (0.45f, Color.Hex("A5DAD6")), (0.8f, Color.Hex("FBE3BF")), (1, Color.Hex("F7C79B")));

    protected override void Paint(Painter painter)
    {
        var all = new Rect(0, 0, painter.Size.X, painter.Size.Y);
        painter.Fill(Outline.Rounded(all, 0), Evening);
        if (Assets.TryLoad<Sprite>("backgrounds/isobars", out var isobars))
        {
            var scale = Math.Max(all.Width / isobars.Size.X, all.Height / isobars.Size.Y);
            painter.Picture(isobars, Rect.Around(all.Center, isobars.Size * scale), Color.White.At(0.34f));
        }

        if (!Assets.TryLoad<Sprite>("board/cloud", out var cloud))
            return;
        // In a wide window the same clouds go on at both sides.
        var step = Canvas.Reference.X;
        var first = (all.Width - step) / 2;
        for (var left = first - MathF.Ceiling(first / step) * step; left < all.Width; left += step)
        {
            foreach (var (place, width, opacity) in clouds)
                painter.Picture(cloud, Rect.Around(place with { X = left + place.X }, cloud.Size * (width / cloud.Size.X)), Color.White.At(opacity));
        }
    }
}
