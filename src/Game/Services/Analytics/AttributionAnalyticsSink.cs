namespace Nimbara.Analytics;

/// <summary>
/// Passes the few events that show how far a new player gets to the attribution service, under its own names.
/// </summary>
public sealed class AttributionAnalyticsSink(IAttribution attribution) : IAnalyticsSink
{
    private const string LogTag = "<color=#72fff8>[AttributionAnalyticsSink]</color>";
    private const string TutorialCompletion = "af_tutorial_completion";

    public bool IsIncludedInAll => true;

    public IReadOnlyDictionary<string, Variant>? GlobalProperties => null;

    public void Send(AnalyticsEvent ev)
    {
        if (MapEventNameToAttribution(ev.Name) is not { Length: > 0 } name)
            return;
        Log.Info($"{LogTag}: {name}");
        if (ev.Properties.Count == 0)
        {
            attribution.SendEvent(name);
            return;
        }

        var values = ev.Properties.ToDictionary(
            static property => MapParamKeyToAttribution(property.Key), static property => property.Value.ToPlainText());
        if (name == TutorialCompletion)
            values.Add("af_success", "1");
        attribution.SendEvent(name, values);
    }

    /// <summary>Empty for events that are not passed on.</summary>
    private static string MapEventNameToAttribution(string key) => key switch
    {
        "level_up" => "af_level_achieved",
        "tutorial_sequence_completed" => TutorialCompletion,
        "complete_mission" or "initial_game_start" or "initial_game_complete" or "intro_video_skipped" or "intro_video_viewed"
            or "permission_location_granted" or "permission_location_denied" => key,
        _ when AnalyticsService.EventName.MissionMilestones.Contains(key) => key,
        _ => "",
    };

    private static string MapParamKeyToAttribution(string key) => key == "new_level" ? "af_level" : key;
}
