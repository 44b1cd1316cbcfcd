/// <summary>The research levels of a species whose rewards wait to be claimed, lowest first.</summary>
public sealed class CreatureLevelUpQueue(IEnumerable<int>? levels = null)
{
    public Queue<int> Queue { get; } = new(levels ?? []);
}
