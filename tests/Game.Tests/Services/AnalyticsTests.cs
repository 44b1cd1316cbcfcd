using System.Text.Json.Nodes;

namespace Nimbara.Game.Tests.Services;

public sealed class AnalyticsTests : IDisposable
{
    private readonly GameHarness game = new();

    public void Dispose() => game.Dispose();

    private static AnalyticsEvent Event(string name) => AnalyticsEvent.Create(null, name);

    [Fact]
    public void ASentEventIsUsedAgainAndNobodyCanStillChangeIt()
    {
        var sent = Event("first").AddProperty("a", 1);
        sent.Send();
        Assert.Throws<ObjectDisposedException>(() => sent.AddProperty("b", 2));
        Assert.Throws<ObjectDisposedException>(sent.Send);
        sent.Dispose();

        using var next = Event("second");
        using var other = Event("third");
        Assert.Same(sent, next);
        Assert.NotSame(sent, other);
        Assert.Equal("<Event name='second' properties={a=\"x\", b=7, c=0.5, d=True}>",
            next.AddProperty("a", "x").AddProperty("b", 7).AddProperty("c", 0.5f).AddProperty("d", true).ToString());
        Assert.Throws<ArgumentException>(() => next.AddProperty("a", 3));
        Assert.Throws<ArgumentException>(() => next.AddProperty<string?>("e", null));
        Assert.Throws<ArgumentException>(() => next.AddProperty("f", new object()));
    }

    [Fact]
    public void EachSinkGetsWhatBelongsToAllEventsToItAndToTheEvent()
    {
        var service = new AnalyticsService();
        Sink general = new(true), special = new(false, ("sink", "s"));
        service.AddSink(general);
        service.AddSink(special);
        service.GlobalProperties["all"] = 1;
        var calls = 0;
        service.DynamicGlobalProperties["now"] = () => ++calls;

        service.TrackEvent("walk").AddProperty("metres", 12.5).Send();
        service.TrackEvent(special, "rest").Send();

        Assert.Equal(["<Event name='walk' properties={all=1, now=1, metres=12.5}>"], general.Got);
        Assert.Equal(["<Event name='rest' properties={all=1, sink=\"s\", now=2}>"], special.Got);
        Assert.Throws<ArgumentException>(() => service.TrackEvent("walk").AddProperty("all", 2).Send());
        Assert.Single(general.Got);
    }

    /// <summary>A faulty event must not disturb the feature that reports it.</summary>
    [Fact]
    public void TheGameGoesOnWhateverBecomesOfAnEvent()
    {
        var service = new AnalyticsService();
        Sink sink = new(true), broken = new(true, ("bar", 1));
        service.AddSink(sink);
        service.AddSink(broken);
        service.TrackFoo(1, 0.5f, null!);
        Assert.Equal(["<Event name='foo' properties={bar=1, baz=0.5, boz=\"\"}>"], sink.Got);
        Assert.Single(game.Player.LogLines, line => line.Level == LogLevel.Exception);
    }

    [Fact]
    public void AFirstRunCanBeReadInTheFileOfEvents()
    {
        game.Player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        game.Start();
        game.EnterMainScene();
        AnalyticsService.Current.TrackLevelUp(7);
        AnalyticsService.Current.TrackCompleteTutorialSequence("FIRST_MERGE", "1");
        AnalyticsService.Current.TrackOpenPoi(false, true, "p", "s", "READY", "map", "LAMP", "lamp_1", "[]", 60);
        GameStateManager.Instance!.StoryState.currentMissionID = "C001_M03";
        AnalyticsService.Current.TrackMissionCompleted("STORY");
        GameStateManager.Instance.StoryState.currentMissionID = "C002_M01";
        AnalyticsService.Current.TrackMissionCompleted("STORY");

        var energy = GameStateManager.Instance.CurrencyState.Energy;
        var customer = GameStateManager.Instance.PlayerOptions.CUID;
        game.Player.Close();

        var events = Read("events", "event");
        Assert.Equal("initial_game_start", events[0]["event"]!.GetValue<string>());
        Assert.Contains(events, told => told["event"]!.GetValue<string>() == "initial_game_complete");
        Assert.All(events, told => Assert.Equal("energy_balance", told["properties"]!.AsObject().First().Key));
        Assert.Equal(
            [
                $$"""level_up {"energy_balance":{{energy}},"new_level":7}""",
                $$"""tutorial_sequence_completed {"energy_balance":{{energy}},"tutorial_sequence_id":"FIRST_MERGE","tutorial_version":"1"}""",
                $$"""open_poi {"energy_balance":{{energy}},"in_range":"true","poi_id":"p","s2_cell":"s","poi_state":"READY","context":"map","tether_class":"none","tether_id":"none","drop_table_list":"[]","time":60}""",
                $$"""complete_mission {"energy_balance":{{energy}},"mission_type":"STORY","mission_id":"C001_M03"}""",
                $$"""mission_03_complete {"energy_balance":{{energy}}}""",
                $$"""complete_mission {"energy_balance":{{energy}},"mission_type":"STORY","mission_id":"C002_M01"}""",
            ],
            events.TakeLast(6).Select(Show));
        Assert.Equal(
            [
                $$"""af_level_achieved {"energy_balance":"{{energy}}","af_level":"7"}""",
                $$"""af_tutorial_completion {"energy_balance":"{{energy}}","tutorial_sequence_id":"FIRST_MERGE","tutorial_version":"1","af_success":"1"}""",
            ],
            Read("attribution", "event").TakeLast(5).Take(2).Select(Show));

        Assert.Equal(customer, Read("events", "user_property").Last(told => told["user_property"]!.GetValue<string>() == "cuid")["value"]!.GetValue<string>());
        Assert.Equal(customer, Read("attribution", "id").Single()["id"]!.GetValue<string>());
        Assert.Equal("6/1/2026", Read("events", "user_property").Single(told => told["user_property"]!.GetValue<string>() == "creation_date")["value"]!.GetValue<string>());
    }

    private static string Show(JsonObject told) => $"{told["event"]} {told["properties"]!.ToJsonString()}";

    private List<JsonObject> Read(string file, string field) =>
        [.. File.ReadLines(Path.Combine(game.Player.DataFolder, "analytics", $"{file}.jsonl"))
            .Select(static line => JsonNode.Parse(line)!.AsObject()).Where(line => line.ContainsKey(field))];

    private sealed class Sink(bool isIncludedInAll, params (string Name, Variant Value)[] properties) : IAnalyticsSink
    {
        public List<string> Got { get; } = [];

        public bool IsIncludedInAll => isIncludedInAll;

        public IReadOnlyDictionary<string, Variant>? GlobalProperties { get; } = properties.ToDictionary(p => p.Name, p => p.Value);

        public void Send(AnalyticsEvent ev) => Got.Add(ev.ToString());
    }
}
