namespace Nimbara.UI;

/// <summary>A text to read, and the seconds that it stays.</summary>
public sealed record TextWithDuration(string TextValue, float MinDuration = 4, float MaxDuration = 6)
{
    public float GetDuration() => Chance.Range(MinDuration, MaxDuration);
}
