namespace Trelvane.Core.Analytics;

/// <summary>Takes events to one analytics back end.</summary>
public interface IAnalyticsSink
{
    /// <summary>Whether it gets what is sent to everybody.</summary>
    bool IsIncludedInAll { get; }

    /// <summary>Added to every event that it gets.</summary>
    IReadOnlyDictionary<string, Variant>? GlobalProperties { get; }

    /// <param name="ev">Belongs to the sink only until it returns.</param>
    void Send(AnalyticsEvent ev);
}
