namespace Nimbara.Rewards;

/// <summary>Grants what features give, and shows it.</summary>
public sealed class RewardManager : Component
{
    public enum RewardPopupType
    {
        None = 0,

        /// <summary>All in one row.</summary>
        General = 1,

        /// <summary>One after the other.</summary>
        Alternate = 2,
    }
}
