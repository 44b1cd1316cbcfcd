namespace Drennic.Cloud;

/// <summary>Collects what happens in the game.</summary>
public interface ICloudAnalytics
{
    void SetUserId(string id);

    void SetUserProperty(string name, string value);

    /// <param name="name">What happened.</param>
    /// <param name="parameters">Texts, whole numbers and numbers.</param>
    void LogEvent(string name, params IReadOnlyList<(string Name, Variant Value)> parameters);
}
