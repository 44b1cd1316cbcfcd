/*
 * Defines the kinds of notification as bit flags, so that one value can hold several.
 */
namespace Nimbara.Notifications.Configuration;

/// <summary>Which notifications the player wants.</summary>
public sealed partial class NotificationConfiguration
{
    [Flags]
    public enum Configurations
    {
        None = 0,
        Enabled = 1,
        EnergyReplenished = 2,
        ProducerReplenished = 4,
        ChestReady = 8,
        /// <summary>
        /// 1 + 2 + 4 + 8; a new flag has to be added here too.
        /// </summary>
        All = 15,
    }
}
