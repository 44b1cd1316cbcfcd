using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>A text broken into lines. Points are relative to its upper left corner, with y pointing down.</summary>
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

    /// <summary>The size of the text itself, however much room it was given.</summary>
    public Vector2 Size { get; }

    /// <summary>The part of the height that is only line spacing above and below the letters.</summary>
    public float Spare
    {
        get
        {
            var format = text.FormatAt(0);
            return Math.Max(format.Line - format.Size, 0);
        }
    }

    /// <summary>Whether a word was too long for its line and had to be cut.</summary>
    public bool CutsWords => Lines.Exists(text.IsCutAfter);

    private List<TextPiece> Pieces => field ??= CutPieces();

    public void Draw(SKCanvas canvas, TextInk ink)
    {
        if (ink.Contour.Width > 0)
        {
            Paint.Style = SKPaintStyle.Stroke;
            // The letters cover the inner half of the stroke.
            Paint.StrokeWidth = ink.Contour.Width * 2;
            DrawPieces(canvas, ink, isContour: true);
            Paint.Style = SKPaintStyle.Fill;
        }

        DrawPieces(canvas, ink, isContour: false);
    }

    /// <summary>The caret in front of a character, or after the last one.</summary>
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

    /// <summary>The caret position nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        var below = Lines.FindIndex(line => point.Y < line.Bottom);
        var line = Lines[below < 0 ? ^1 : below];
        var (nearest, least) = (line.Start, float.PositiveInfinity);
        for (var i = line.Start; i <= line.End; i++)
        {
            // The caret cannot stand inside a letter that consists of several characters.
            if (i > line.Start && i < line.End && text.Advances[i] == 0)
                continue;
            var distance = Math.Abs(CaretAt(i).Left - point.X);
            if (distance < least)
                (nearest, least) = (i, distance);
        }

        return nearest;
    }

    /// <summary>The rectangles that a range of the text covers: one for each line, or more where the reading direction changes.</summary>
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
        var first = 0;
        for (var i = 0; i < Lines.Count; i++)
        {
            while (first < text.Runs.Count && text.Runs[first].End <= Lines[i].Start)
                first++;
            var x = Lines[i].Left;
            for (var j = first; j < text.Runs.Count && text.Runs[j].Start < Lines[i].End; j++)
            {
                var run = text.Runs[j];
                var (start, end) = (Math.Max(run.Start, Lines[i].Start), Math.Min(run.End, Lines[i].End));
                pieces.Add(new TextPiece(run, i, start, end, x));
                for (var at = start; at < end; at++)
                    x += text.Advances[at];
            }
        }

        return pieces;
    }
}
