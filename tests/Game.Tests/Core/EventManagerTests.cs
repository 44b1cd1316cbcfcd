namespace Nimbara.Game.Tests.Core;

public sealed class EventManagerTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly List<string> heard = [];

    public EventManagerTests() => EventManager.ClearAllEvents();

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        EventManager.OnEventTriggered = null;
        EventManager.OnDebugLogError = null;
        player.Dispose();
    }

    [Fact]
    public void GlobalListenersComeFirstAndInstancesHearOnlyTheirOwn()
    {
        // Keys that are equal but not the same object.
        object mine = new string('a', 3), other = new string('a', 3);
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("other"), other);
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("mine"), mine);
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("all"));

        EventManager.TriggerEvent(new Rain(), mine);
        Assert.Equal(["all", "mine"], heard);

        heard.Clear();
        EventManager.TriggerEvent(new Rain());
        Assert.Equal(["all"], heard);
    }

    [Fact]
    public void AThrowingListenerEndsItsOwnListOnly()
    {
        EventManager.SubscribeEventListener<Weather>(_ => heard.Add("first"));
        EventManager.SubscribeEventListener<Weather>(_ => throw new InvalidOperationException("thunder"));
        EventManager.SubscribeEventListener<Weather>(_ => heard.Add("never"));
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("next type"));
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("instance"), this);

        EventManager.TriggerEvent(new Rain { DispatchAs = [typeof(Weather), typeof(Rain)] }, this);

        Assert.Equal(["first", "next type", "instance"], heard);
        Assert.Contains(player.LogLines, line => line.Level == LogLevel.Exception && line.Text.Contains("thunder"));
    }

    [Fact]
    public void TheLastEqualSubscriptionIsRemoved()
    {
        EventManager.SubscribeEventListener<Rain>(Hear);
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("between"));
        EventManager.SubscribeEventListener<Rain>(Hear);

        EventManager.UnsubscribeEventListener<Rain>(Hear);
        EventManager.TriggerEvent(new Rain());

        Assert.Equal(["Rain", "between"], heard);
    }

    [Fact]
    public void AListenerOfABaseTypeCanHearAndLeaveADerivedOne()
    {
        Trelvane.Core.Events.EventHandler<Weather> any = Hear;
        EventManager.SubscribeEventListener<Rain>(_ => heard.Add("first"));
        var leave = EventManager.SubscribeEventListener<Rain>(any);
        EventManager.TriggerEvent(new Rain());
        Assert.Equal(["first", "Rain"], heard);

        leave();
        EventManager.TriggerEvent(new Rain());
        Assert.Equal(["first", "Rain", "first"], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AOnceListenerIsGoneBeforeItIsCalled(bool forInstance)
    {
        var instance = forInstance ? this : null;
        EventManager.SubscribeOnce<Rain>(_ =>
        {
            heard.Add("once");
            EventManager.TriggerEvent(new Rain(), instance);
        }, instance);

        EventManager.TriggerEvent(new Rain(), instance);

        Assert.Equal(["once"], heard);
    }

    [Fact]
    public void ChangesDuringARaiseCountFromTheNextOneOn()
    {
        EventManager.SubscribeEventListener<Rain>(_ =>
        {
            EventManager.UnsubscribeEventListener<Rain>(Hear);
            EventManager.SubscribeEventListener<Rain>(_ => heard.Add("late"));
        });
        EventManager.SubscribeEventListener<Rain>(Hear);

        EventManager.TriggerEvent(new Rain());
        Assert.Equal(["Rain"], heard);

        EventManager.TriggerEvent(new Rain());
        Assert.Equal(["Rain", "late"], heard);
    }

    [Fact]
    public void AnEventReachesNobodyUnderATypeThatItDoesNotName()
    {
        EventManager.OnEventTriggered = e => heard.Add($"seen {e.GetType().Name}");
        EventManager.SubscribeEventListener<Weather>(Hear);

        EventManager.TriggerEvent(new Rain());
        EventManager.TriggerEvent(new Rain { DispatchAs = [] });
        // Triggered as its base class, so listeners of the derived class do not get it.
        EventManager.SubscribeEventListener<Rain>(Hear);
        EventManager.OnDebugLogError = heard.Add;
        EventManager.TriggerEvent<Weather>(new Rain());

        Assert.Equal(["seen Rain", "seen Rain", "seen Rain", "<b>EVENT MANAGER: </b>Rain was triggered as Weather, which its listeners do not hear."], heard);
    }

    private void Hear(Weather e) => heard.Add(e.GetType().Name);

    private abstract class Weather : IEvent
    {
        public Type[] DispatchAs { get; init; } = [];
    }

    private sealed class Rain : Weather
    {
        public Rain() => DispatchAs = [typeof(Rain)];
    }
}
