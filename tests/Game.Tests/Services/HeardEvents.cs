namespace Nimbara.Game.Tests.Services;

/// <summary>The analytics events from now on: the name of each, then its own properties.</summary>
internal sealed class HeardEvents : IAnalyticsSink
{
    private readonly List<string> lines = [];

    /// <summary>Starts an analytics service that reports to nobody else.</summary>
    public HeardEvents(bool isFirstRun = false)
    {
        var service = new AnalyticsService { FirstTimePlayer = isFirstRun };
        service.AddSink(this);
        Scenes.Spawn(new SceneObject("Analytics") { Components = { service } });
    }

    public bool IsIncludedInAll => true;

    public IReadOnlyDictionary<string, Variant>? GlobalProperties => null;

    public IReadOnlyList<string> Lines => lines;

    public void Send(AnalyticsEvent ev)
    {
        var properties = ev.Properties.Where(static property => property.Key != "energy_balance");
        lines.Add(string.Join(" ", [ev.Name, .. properties.Select(static property => $"{property.Key}={property.Value.ToPlainText()}")]));
    }
}
