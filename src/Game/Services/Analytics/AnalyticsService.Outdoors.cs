namespace Nimbara.Analytics;

// What happens on the map, with the creatures and in the camera. Some arguments are accepted but not sent.
public sealed partial class AnalyticsService
{
    public void TrackARModeEntered() => Track("ar_mode_entered");

    /// <param name="time">How long it was measured, in seconds.</param>
    public void TrackARPerformance(int time, float minfps, float maxfps, float avgFps) =>
        Track("ar_perf_fps", ("time", time), ("minfps", minfps), ("maxfps", maxfps), ("avgFps", avgFps));

    /// <param name="captureType">"photo" or "video".</param>
    public void TrackCapture(string captureType) => Track("capture", ("capture", captureType));

    /// <inheritdoc cref="TrackCapture"/>
    public void TrackShare(string captureType) => Track("share", ("share", captureType));

    public void TrackOpenDrone(bool in_range, string s2_cell, string creature_state, string context, string creature_type, string time) =>
        Track("open_drone", ("creature_state", creature_state), ("creature_type", creature_type), ("research_time", time));

    public void TrackActivateCreatureResearch(
        bool in_range, string s2_cell, string creature_state, string context, string creature_type, string time) =>
        Track("activate_creature_research", ("in_range", in_range), ("creature_state", creature_state), ("creature_type", creature_type));

    public void TrackCompleteCreatureResearch(bool inRange, string s2Cell, string creatureState, string context,
        string creatureType, string creatureLevel, string time, string drop_table_list) =>
        Track("complete_creature_research", ("in_range", inRange), ("creature_state", creatureState), ("creature_type", creatureType),
            ("creature_level", creatureLevel), ("drop_table_list", drop_table_list));

    public void TrackActivateCreatureWellness(
        bool inRange, string s2Cell, string creatureType, int creatureLevel, int severityLevel, int healCost) =>
        TrackWellness("activate_creature_wellness", inRange, s2Cell, creatureType, creatureLevel, severityLevel, healCost);

    public void TrackCompleteCreatureWellness(
        bool inRange, string s2Cell, string creatureType, int creatureLevel, int severityLevel, int healCost) =>
        TrackWellness("complete_creature_wellness", inRange, s2Cell, creatureType, creatureLevel, severityLevel, healCost);

    private void TrackWellness(
        string name, bool inRange, string s2Cell, string creatureType, int creatureLevel, int severityLevel, int healCost) =>
        Track(name, ("in_range", inRange), ("s2_cell", s2Cell), ("creature_type", creatureType), ("creature_level", creatureLevel),
            ("severity_level", severityLevel), ("heal_cost", healCost));

    public void TrackUnlockCreature(string creatureType, string creatureSize, string context) =>
        Track("unlock_creature", ("creature_type", creatureType), ("size", creatureSize), ("context", context));

    public void TrackRevealCreature(string creatureType, string creatureSize) =>
        Track("reveal_creature", ("creature_type", creatureType), ("size", creatureSize));

    public void TrackOpenPoiMap(int active_tether_count, int completed_tether_count, int available_slot_count,
        int poi_in_range_count, int poi_out_of_range_count, string poi_in_range_list, string poi_out_of_range_list) =>
        Track("open_poi_map", ("active_tether_count", active_tether_count), ("completed_tether_count", completed_tether_count),
            ("available_slot_count", available_slot_count), ("poi_in_range_count", poi_in_range_count),
            ("poi_out_of_range_count", poi_out_of_range_count), ("poi_in_range_list", poi_in_range_list),
            ("poi_out_of_range_list", poi_out_of_range_list));

    public void TrackOpenPoi(bool hasTether, bool in_range, string poi_id, string s2_cell, string poi_state, string context,
        string tether_class, string tether_id, string drop_table_list, int time) =>
        Track("open_poi", ("in_range", AsText(in_range)), ("poi_id", poi_id), ("s2_cell", s2_cell), ("poi_state", poi_state),
            ("context", context), ("tether_class", hasTether ? tether_class : "none"), ("tether_id", hasTether ? tether_id : "none"),
            ("drop_table_list", drop_table_list), ("time", time));

    public void TrackActivateTether(bool in_range, string poi_id, string s2_cell, string context,
        string tether_class, string tether_id, string drop_table_list, int time) =>
        TrackTether("activate_tether", in_range, poi_id, s2_cell, context, tether_class, tether_id, drop_table_list, time);

    public void TrackCompleteTether(bool in_range, string poi_id, string s2_cell, string context,
        string tether_class, string tether_id, string drop_table_list, int time) =>
        TrackTether("complete_tether", in_range, poi_id, s2_cell, context, tether_class, tether_id, drop_table_list, time);

    private void TrackTether(string name, bool in_range, string poi_id, string s2_cell, string context,
        string tether_class, string tether_id, string drop_table_list, int time) =>
        Track(name, ("in_range", AsText(in_range)), ("poi_id", poi_id), ("s2_cell", s2_cell), ("context", context),
            ("tether_class", tether_class), ("tether_id", tether_id), ("drop_table_list", drop_table_list), ("time", time));

    public void TrackReceiveTether(string context, string tether_class, string tether_id, string drop_table_list, int time) =>
        Track("receive_tether", ("context", context), ("tether_class", tether_class), ("tether_id", tether_id),
            ("drop_table_list", drop_table_list), ("time", time));

    private static string AsText(bool value) => value ? "true" : "false";
}
