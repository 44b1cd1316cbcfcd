using System.Globalization;

namespace Nimbara.Analytics;

/// <summary>
/// Reports what happens in the game, one event at a time: <c>AnalyticsService.Current.TrackLevelUp(level)</c>.
/// </summary>
public sealed partial class AnalyticsService : AnalyticsService<AnalyticsService>
{
    private static readonly AnalyticsService nobody = new();

    private readonly CloudAnalyticsSink? gaSink;
    private AuthService? accounts;
    private Task<bool>? isSuperUserTask;

    /// <summary>Reports nothing until it is given a sink.</summary>
    public AnalyticsService() { }

    public AnalyticsService(ICloudAnalytics cloud, IAttribution attribution)
    {
        gaSink = new CloudAnalyticsSink(cloud);
        AddSink(gaSink);
        AddSink(new AttributionAnalyticsSink(attribution));
    }

    /// <summary>The running service, else one that nobody listens to.</summary>
    public static AnalyticsService Current => Instance ?? nobody;

    /// <summary>Some events are only sent during a player's first run. Set when the service starts.</summary>
    public bool FirstTimePlayer { get; internal set; }

    public bool IsTestUser
    {
        set
        {
            SetUserProperty(GAUserProperty.TestUser, value);
            Log.Info($"Set test user property, {value}");
        }
    }

    private static GameStateManager? Progress => GameStateManager.Instance;

    protected override void OnStarted()
    {
        accounts = AuthService.Instance;
        gaSink?.SetUserId(accounts?.User?.UserId ?? "Unknown");
        SetUserProperty(GAUserProperty.DataVersion, ConfigService.Instance?.Get<string>(ConfigKey.VersionPublished) ?? "");
        if (Progress?.PlayerOptions is { } options)
            Introduce(options);
        SetUserProperty(GAUserProperty.MissionId, CurrentMissionId);
        SetUserProperty(GAUserProperty.PlayerLevel, Progress?.CurrencyState?.Level ?? 0);
        DynamicGlobalProperties.Add("energy_balance", static () => BalanceOf(CurrencyType.ENERGY));

        _ = CheckIfSuperUser();
        accounts?.UserChanged += UserChanged;
    }

    protected override void OnDestroyed()
    {
        accounts?.UserChanged -= UserChanged;
        base.OnDestroyed();
    }

    /// <summary>The first run is the one in which the player becomes known.</summary>
    private void Introduce(PlayerOptions options)
    {
        FirstTimePlayer = !options.HasSentCreationDate;
        if (FirstTimePlayer)
        {
            var date = Clock.UtcNow.ToString("M/d/yyyy", CultureInfo.InvariantCulture);
            SetUserProperty(GAUserProperty.CreationDate, date);
            Log.Info($"Set analytics creation_date {date}");
            options.HasSentCreationDate = true;
            _ = options.Save();
        }

        options.EnsureCustomerId();
        Log.Info($"Set Customer Id (cuid) [{options.CUID}]");
        SetUserProperty(GAUserProperty.CUID, options.CUID);
    }

    private void UserChanged(AuthService sender, IAuthUser? prevUser, IAuthUser? user)
    {
        var isSignedIn = user is { IsAnonymous: false };
        gaSink?.SetUserId(user?.UserId ?? "Unknown");
        SetUserProperty(GAUserProperty.LoggedIn, isSignedIn);
        SetUserProperty(GAUserProperty.AuthProvider, user?.Provider ?? "");
        if (isSignedIn && prevUser is null or { IsAnonymous: true })
            Track(EventName.SignUp, ("method", user!.Provider));
        _ = CheckIfSuperUser();
    }

    /// <summary>One check at a time, so that the latest answer wins.</summary>
    private async Task CheckIfSuperUser()
    {
        try
        {
            while (isSuperUserTask is { IsCompleted: false } running)
                await running;
            // Without an account there is nobody to ask about.
            isSuperUserTask = accounts?.User is { IsAnonymous: false } ? IsSuperUser.Get() : Task.FromResult(false);
            IsTestUser = await isSuperUserTask;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    private void SetUserProperty<T>(string name, T value) => gaSink?.SetUserProperty(name, value);

    /// <summary>An event that cannot be sent must not stop the game.</summary>
    private void Track(string name, params ReadOnlySpan<(string Name, Variant Value)> properties)
    {
        try
        {
            var ev = TrackEvent(name);
            foreach (var property in properties)
                ev.AddProperty(property.Name, property.Value.ValueType == Variant.Kind.None ? "" : property.Value);
            ev.Send();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    private static float BalanceOf(CurrencyType currency) => Progress?.CurrencyState?.Balance(currency) ?? 0;

    private static string CurrentMissionId => Progress?.StoryState?.currentMissionID ?? "";
}
