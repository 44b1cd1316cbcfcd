using System.Globalization;

namespace Nimbara.Engine;

/// <summary>A note to be played: its place in the track and its length in beats, and its pitch in semitones, with A4 = 69.</summary>
internal readonly record struct Note(double Beat, double Beats, float Pitch, float Strength);

/// <summary>
/// Reads notes such as <c>F4:2 A4+C5!0.6 -:1 (D5 C5)x4</c>: chords with "+", a length in beats after ":", which stays
/// until the next one, a strength after "!", "-" for a rest, "x" after a group to repeat it, and "|" as a visual separator.
/// </summary>
internal static class Notation
{
    private const string Steps = "C D EF G A B";

    /// <returns>The notes, and how many beats they take together.</returns>
    public static (List<Note> Notes, double Beats) Read(IEnumerable<string> lines)
    {
        var words = new Queue<string>(string.Join(' ', lines).Replace("(", " ( ").Replace(")", " )")
            .Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var notes = new List<Note>();
        var length = 1.0;
        var beats = ReadGroup(words, notes, 0, ref length);
        return words.Count == 0 ? (notes, beats) : throw new DefinitionException("A \")\" stands without its \"(\".");
    }

    /// <summary>Reads to the end of the group, except for its closing word, and returns the beat there.</summary>
    private static double ReadGroup(Queue<string> words, List<Note> notes, double beat, ref double length)
    {
        while (words.TryPeek(out var word) && word[0] != ')')
        {
            words.Dequeue();
            if (word == "|")
                continue;
            if (word != "(")
            {
                beat += ReadNote(word, notes, beat, ref length);
                continue;
            }

            var (first, from) = (notes.Count, beat);
            beat = ReadGroup(words, notes, beat, ref length);
            if (!words.TryDequeue(out var end))
                throw new DefinitionException("A \"(\" stands without its \")\".");
            var (last, span) = (notes.Count, beat - from);
            for (var times = end.Length > 2 ? (int)Number(end[2..], end) : 1; times > 1; times--, beat += span)
            {
                for (var i = first; i < last; i++)
                    notes.Add(notes[i] with { Beat = notes[i].Beat + beat - from });
            }
        }

        return beat;
    }

    private static double ReadNote(string word, List<Note> notes, double beat, ref double length)
    {
        var (rest, strength) = Split(word, '!');
        (rest, var ownLength) = Split(rest, ':');
        length = ownLength ?? length;
        if (rest == "-")
            return length;
        foreach (var pitch in rest.Split('+'))
            notes.Add(new Note(beat, length, PitchOf(pitch, word), (float)(strength ?? 1)));
        return length;
    }

    private static (string Word, double? Value) Split(string word, char mark)
    {
        var at = word.IndexOf(mark);
        return at < 0 ? (word, null) : (word[..at], Number(word[(at + 1)..], word));
    }

    private static double Number(string text, string word) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new DefinitionException($"\"{word}\" is not written like a note.");

    /// <summary>"C4" is middle C; "#" and "b" raise and lower.</summary>
    private static float PitchOf(string text, string word)
    {
        var step = text.Length > 1 ? Steps.IndexOf(text[0]) : -1;
        if (step < 0)
            throw new DefinitionException($"\"{word}\" is not written like a note.");
        var shift = text[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        var octave = Number(text[(shift == 0 ? 1 : 2)..], word);
        return (float)(12 * (octave + 1) + step + shift);
    }
}
