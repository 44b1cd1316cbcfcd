using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A text set into lines of some width. Points count from its upper left corner, y downwards.</summary>
internal sealed class TextBlock
{
    private const float UnderlineDepth = 0.15f;
    private const float UnderlineThickness = 0.065f;

    private static readonly SKPaint Paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly ShapedText text;

    public TextBlock(ShapedText text, float width = float.PositiveInfinity, bool wraps = true, float align = 0)
    {
        this.text = text;
        Lines = new LineSetter(text, width, wraps, align).Set();
        Size = new Vector2(Lines.Max(static line => line.Indent + line.Width), Lines.Max(static line => line.Bottom));
    }

    public List<TextLine> Lines { get; }

    /// <summary>What the text takes, however wide the room for it is.</summary>
    public Vector2 Size { get; }

    /// <summary>How much of the height is only distance between lines.</summary>
    public float Spare
    {
        get
        {
            var format = text.FormatAt(0);
            return Math.Max(format.Line - format.Size, 0);
        }
    }

    /// <summary>Whether a word was too long for its line.</summary>
    public bool CutsWords => Lines.Exists(text.IsCutAfter);

    private List<TextPiece> Pieces => field ??= CutPieces();

    public void Draw(SKCanvas canvas, TextInk ink)
    {
        if (ink.Contour.Width > 0)
        {
            Paint.Style = SKPaintStyle.Stroke;
            // The inner half of the line lies under the letters.
            Paint.StrokeWidth = ink.Contour.Width * 2;
            DrawPieces(canvas, ink, isContour: true);
            Paint.Style = SKPaintStyle.Fill;
        }

        DrawPieces(canvas, ink, isContour: false);
    }

    /// <summary>Where the caret stands before a character, or behind the last one.</summary>
    public Rect CaretAt(int index)
    {
        var line = Math.Max(Lines.FindLastIndex(line => line.Start <= index), 0);
        var x = Lines[line].Left;
        foreach (var piece in Pieces)
        {
            if (piece.Line == line && piece.Start <= index)
                x = piece.PlaceOf(index);
        }

        return Lines[line].Place(x, 0);
    }

    /// <summary>The place between two characters that is nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var below = Lines.FindIndex(line => point.Y < line.Bottom);
        var line = Lines[below < 0 ? ^1 : below];
        var (nearest, least) = (line.Start, float.PositiveInfinity);
        for (var i = line.Start; i <= line.End; i++)
        {
            // Nobody can stand inside of a letter that several characters make up.
            if (i > line.Start && i < line.End && text.Advances[i] == 0)
                continue;
            var distance = Math.Abs(CaretAt(i).Left - point.X);
            if (distance < least)
                (nearest, least) = (i, distance);
        }

        return nearest;
    }

    /// <summary>What a stretch of the text covers: a rectangle for each line, more where it reads in both directions.</summary>
    public List<Rect> PlacesOf(int start, int end)
    {
        var places = new List<Rect>();
        foreach (var piece in Pieces)
        {
            var (from, to) = (Math.Max(start, piece.Start), Math.Min(end, piece.End));
            if (from >= to)
                continue;
            var (a, b) = (piece.PlaceOf(from), piece.PlaceOf(to));
            var place = Lines[piece.Line].Place(Math.Min(a, b), Math.Abs(b - a));
            if (places is [.., var last] && last.Bottom == place.Bottom && Math.Abs(last.Right - place.Left) < 0.5f)
                places[^1] = last with { Width = place.Right - last.Left };
            else
                places.Add(place);
        }

        return places;
    }

    private void DrawPieces(SKCanvas canvas, TextInk ink, bool isContour)
    {
        foreach (var piece in Pieces)
        {
            var format = piece.Run.Format;
            var end = Math.Min(piece.End, ink.VisibleCharacters);
            var baseline = Lines[piece.Line].Baseline - format.Rise;
            for (var (from, to) = (piece.Start, 0); from < end; from = to)
            {
                var color = ink.At(from, format);
                for (to = from + 1; to < end && ink.At(to, format) == color;)
                    to++;
                Paint.ColorF = (isContour ? ink.Contour.Color : color).ToSkia();
                if (piece.Letters(from, to) is { } letters)
                    canvas.DrawText(letters, piece.Left, baseline, Paint);
                if (format.Underlined)
                    Underline(canvas, piece, from, to, baseline + format.Size * UnderlineDepth);
            }
        }
    }

    private static void Underline(SKCanvas canvas, TextPiece piece, int from, int to, float y)
    {
        var (a, b) = (piece.PlaceOf(from), piece.PlaceOf(to));
        canvas.DrawRect(Math.Min(a, b), y, Math.Abs(b - a), piece.Run.Format.Size * UnderlineThickness, Paint);
    }

    private List<TextPiece> CutPieces()
    {
        var pieces = new List<TextPiece>();
        for (var i = 0; i < Lines.Count; i++)
        {
            var x = Lines[i].Left;
            foreach (var run in text.Runs)
            {
                var (start, end) = (Math.Max(run.Start, Lines[i].Start), Math.Min(run.End, Lines[i].End));
                if (start >= end)
                    continue;
                pieces.Add(new TextPiece(run, i, start, end, x));
                for (var at = start; at < end; at++)
                    x += text.Advances[at];
            }
        }

        return pieces;
    }
}
