namespace Nimbara.Engine;

/// <summary>The caret of a text field, or its selection.</summary>
internal sealed class TextCursor(Label label) : Graphic
{
    private const float Thickness = 4;
    private const float Tint = 0.25f;

    private int start;
    private int end;

    public bool IsSelection => start < end;

    public void Place(int start, int end)
    {
        (this.start, this.end) = (start, end);
        Redraw();
    }

    protected override void Paint(Painter painter)
    {
        var rect = Element.Rect;
        if (IsSelection)
        {
            foreach (var place in label.PlacesOf(start, end - start))
                Fill(place, label.Color.At(Tint), 0);
        }
        else
        {
            var caret = label.CaretAt(start);
            Fill(caret with { Left = caret.Left - Thickness / 2, Width = Thickness }, label.Color.At(1), Thickness / 2);
        }

        void Fill(Rect place, Color color, float corner) =>
            painter.Fill(Outline.Rounded(place with { Left = place.Left - rect.Left, Bottom = place.Bottom - rect.Bottom }, corner), color);
    }
}
