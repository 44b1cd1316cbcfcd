using System.Globalization;

namespace Nimbara.Shop;

public enum LTORequirementType
{
    /// <summary>The player has reached this level.</summary>
    PlayerLevelGTE = 1,

    /// <summary>The player has passed this mission.</summary>
    PassedMission = 2,
}

/// <summary>Who gets to see an offer.</summary>
public sealed class LTORequirement
{
    /// <summary>The name or number of an <see cref="LTORequirementType"/>.</summary>
    public string RequirementString { get; init; } = "";

    public string ValueString { get; init; } = "";

    public bool IsSatisfied()
    {
        if (!Enum.TryParse<LTORequirementType>(RequirementString, ignoreCase: true, out var type))
        {
            Log.Error($"{LTOController.LOG_TAG}: Could not parse [{RequirementString}] as an LTORequirementType!");
            return false;
        }

        switch (type)
        {
            case LTORequirementType.PassedMission:
                var hasPassed = false;
                EventManager.TriggerEvent(new CoreCheckIfCertainMissionPassedEvent(ValueString, answer => hasPassed = answer));
                return hasPassed;

            case LTORequirementType.PlayerLevelGTE:
                if (int.TryParse(ValueString, NumberStyles.Integer, CultureInfo.InvariantCulture, out var level))
                    return CurrencyManager.Instance?.PlayerLevel >= level;
                Log.Warning($"{LTOController.LOG_TAG}: Could not parse [{ValueString}] as an int for level LTO requirement. Returning false to be safe.");
                return false;

            default:
                Log.Warning($"{LTOController.LOG_TAG}: There is no LTORequirement that matches requirement string [{RequirementString}]. Returning false!");
                return false;
        }
    }
}
