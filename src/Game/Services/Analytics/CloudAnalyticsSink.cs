namespace Drennic.Cloud;

/// <summary>Sends every event to the cloud's analytics.</summary>
public sealed class CloudAnalyticsSink(ICloudAnalytics cloud) : IAnalyticsSink
{
    private const string LogTag = "<color=#72fff8>[CloudAnalyticsSink]</color>";

    public bool IsIncludedInAll => true;

    public Dictionary<string, Variant> GlobalProperties { get; set; } = [];

    IReadOnlyDictionary<string, Variant> IAnalyticsSink.GlobalProperties => GlobalProperties;

    public void SetUserId(string userId) => cloud.SetUserId(userId);

    public void SetUserProperty<T>(string propName, T propValue)
    {
        if (propName is "Age" or "Gender" or "Interest")
        {
            Log.Error($"{LogTag}: Cannot set user property '{propName}', it is reserved property name");
            return;
        }

        if (propValue is string or long or int or double or float or bool)
            cloud.SetUserProperty(propName, Variant.Create(propValue).ToPlainText());
        else
            Log.Error($"{LogTag}: Unhandled type case: {typeof(T)}");
    }

    public void Send(AnalyticsEvent ev)
    {
        Log.Info($"{LogTag}: {ev}");
        cloud.LogEvent(ev.Name, [.. ev.Properties.Select(static property => (property.Key, ToParameter(property.Value)))]);
    }

    /// <summary>The cloud has no boolean parameters.</summary>
    private static Variant ToParameter(Variant value) => value.ValueType == Variant.Kind.Boolean ? value.ToPlainText() : value;
}
