namespace Nimbara.Samples;

/// <summary>Counts clouds; the log book remembers them.</summary>
internal sealed class CloudLog(Label count) : Component
{
    private int clouds;

    public void Note()
    {
        clouds++;
        count.Text = clouds == 1 ? "1 cloud" : $"{clouds} clouds";
    }
}
