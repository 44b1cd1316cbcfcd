namespace Nimbara.Engine;

/// <summary>A sound with its variations.</summary>
internal sealed record SoundGroup(string Bus, float PitchSpread, List<Clip> Clips);
