using System.Globalization;

namespace Nimbara.Analytics;

public sealed partial class AnalyticsService
{
    /// <summary>What is known of a player.</summary>
    public static class GAUserProperty
    {
        public const string LoggedIn = "logged_in";
        public const string AuthProvider = "auth_provider";
        public const string CreationDate = "creation_date";
        public const string DataVersion = "data_version";
        public const string PremiumBalance = "premium_balance";
        public const string CommonBalance = "common_balance";
        public const string PlayerLevel = "player_level";
        public const string MissionId = "mission_id";
        public const string TestUser = "test_user";
        public const string CUID = "cuid";
    }

    /// <summary>Where something came from or went to.</summary>
    public static class Context
    {
        public const string Shop = "shop";
        public const string Mission = "mission";
        public const string MergeTask = "merge_task";
        public const string MergeBoard = "merge_board";
        public const string LevelUp = "level_up";
        public const string Tether = "tether";
        public const string Creature = "creature";
        public const string Map = "map";
        public const string Tutorial = "tutorial";
        public const string DebugMenu = "debug_menu";
        public const string Ad = "ad";
        public const string Popup = "popup";
        public const string Leaderboard = "leaderboard";
        public const string SecondaryObjective = "secondary_objective";
    }

    /// <summary>Events that others know by name. All other names are written where the event is sent.</summary>
    public static class EventName
    {
        public const string SignUp = "sign_up";
        public const string EarnVirtualCurrency = "earn_virtual_currency";
        public const string SpendVirtualCurrency = "spend_virtual_currency";

        /// <summary>One for each mission of the first chapter.</summary>
        public static readonly IReadOnlyList<string> MissionMilestones =
            [.. Enumerable.Range(1, 12).Select(static mission => string.Create(CultureInfo.InvariantCulture, $"mission_{mission:00}_complete"))];
    }
}
