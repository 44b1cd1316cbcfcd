namespace Trelvane.Core.Analytics;

/// <summary>Sends events to one analytics back end.</summary>
public interface IAnalyticsSink
{
    /// <summary>Whether it gets events that are not for a particular sink.</summary>
    bool IsIncludedInAll { get; }

    /// <summary>Added to every event for this sink.</summary>
    IReadOnlyDictionary<string, Variant>? GlobalProperties { get; }

    /// <param name="ev">Must not be used after this method returns.</param>
    void Send(AnalyticsEvent ev);
}
