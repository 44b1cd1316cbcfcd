namespace Nimbara.Engine;

/// <summary>What the speaker plays while a film is taken: filled by the sound device, emptied by whoever writes the film.</summary>
internal sealed class SoundTrack
{
    private readonly Lock access = new();
    private readonly List<short> heard = [];

    /// <param name="played">Left and right in turn, from -1 to 1.</param>
    public void Add(ReadOnlySpan<float> played)
    {
        lock (access)
        {
            foreach (var value in played)
                heard.Add((short)(value * short.MaxValue));
        }
    }

    /// <summary>All since the last time.</summary>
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
