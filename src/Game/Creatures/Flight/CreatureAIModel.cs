namespace Nimbara.Creatures;

/// <summary>How a species moves on one path.</summary>
public sealed class CreatureAIModel : Model
{
    public CreatureType CreatureID { get; init; }
}
