namespace Nimbara;

public sealed partial class DebugMenu
{
    /// <summary>The names of the groups.</summary>
    public static class Group
    {
        public const string ASSETS = "Assets";
        public const string DATA = "Data";
        public const string LOGGING = "Logging";
        public const string MERGE = "Merge";
        public const string PROGRESSION = "Progression";
        public const string CREATURES = "Creatures";
        public const string MAP = "MAP";
        public const string AR = "AR";
        public const string RENDERING = "Rendering";
        public const string AUTHENTICATION = "Authentication";
        public const string MONETIZATION = "Monetization";
        public const string CURRENCY = "Currency";
        public const string STATE = "State";
        public const string APPLICATION = "Application";
        public const string PERFORMANCE = "Performance";
        public const string PLAYER_OPTIONS = "Player Options";
        public const string NEWS = "News";
        public const string CREATURE_RESEARCH = "Creature Research";
        public const string CLOUD_FUNCTIONS = "Cloud functions";
        public const string LEADERBOARDS = "Leaderboards";
        public const string SUPPORT = "Support";
        public const string GAMESERVICE = "GameService";
    }
}
