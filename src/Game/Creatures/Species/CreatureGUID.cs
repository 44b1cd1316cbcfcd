using System.Globalization;

namespace Nimbara.Creatures;

/// <summary>Identifies one creature in the sky.</summary>
/// <param name="S2CellID">The map cell that it belongs to, or 0.</param>
/// <param name="creatureType">Its species.</param>
/// <param name="LocalID">Its number among its species in that cell, from 0.</param>
public readonly record struct CreatureGUID(ulong S2CellID, CreatureType creatureType, int LocalID)
{
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{creatureType} No. {LocalID} at cell {S2CellID % 10000}");
}
