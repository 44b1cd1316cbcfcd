using System.Text.Json.Serialization;

namespace Nimbara.Creatures;

/// <summary>What the file beside a figure says about the creature.</summary>
/// <param name="Colors">The colours of its light.</param>
/// <param name="Capsule">The shape of its body, for collisions.</param>
/// <param name="Glow">How much it glows from within.</param>
/// <param name="Gloss">How much it shines like glass.</param>
/// <param name="Soap">1 when what is clear about it is soap bubbles.</param>
/// <param name="Effects">The particles and trails that it gives off.</param>
/// <param name="Flock">Set for a swarm: how its members move together.</param>
/// <param name="Targets">The places of its figure that a drone can scan.</param>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
public sealed record CreatureAppearance(CreatureTones Colors, CreatureCapsule Capsule, float Glow = 0.3f, float Gloss = 0, float Soap = 0, List<CreatureEffect>? Effects = null, CreatureFlockModel? Flock = null, List<CreatureTarget>? Targets = null);

/// <param name="Glow">From within.</param>
/// <param name="Edge">Along the back.</param>
public sealed record CreatureTones(Color Glow, Color Edge);

/// <param name="Name">That of the place.</param>
/// <param name="Bone">What the place moves with.</param>
/// <param name="Radius">Its size.</param>
public sealed record CreatureTarget(string Name, string Bone, float Radius);

/// <param name="Axis">"x", "y" or "z".</param>
/// <param name="Center">Three numbers, as the figure's file has them: x runs to its left.</param>
/// <param name="Length">With both ends.</param>
/// <param name="Radius">Half its thickness.</param>
public sealed record CreatureCapsule(string Axis, float[] Center, float Length, float Radius)
{
    public CapsuleCollider ToCollider() => new()
    {
        Center = new Vector3(-Center[0], Center[1], Center[2]),
        Axis = Axis switch { "x" => Vector3.UnitX, "y" => Vector3.UnitY, _ => Vector3.UnitZ },
        Length = Length,
        Radius = Radius,
    };
}
