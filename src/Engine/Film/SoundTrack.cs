namespace Nimbara.Engine;

/// <summary>The sound of a film, on its way from the thread of the sound device to the one that writes the file.</summary>
internal sealed class SoundTrack
{
    private readonly Lock access = new();
    private readonly List<short> heard = [];

    /// <param name="played">Left and right alternating, from -1 to 1.</param>
    public void Add(ReadOnlySpan<float> played)
    {
        lock (access)
        {
            foreach (var value in played)
                heard.Add((short)(value * short.MaxValue));
        }
    }

    /// <summary>Everything since the last call.</summary>
    public short[] Take()
    {
        lock (access)
        {
            short[] all = [.. heard];
            heard.Clear();
            return all;
        }
    }
}
