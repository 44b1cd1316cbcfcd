namespace Trelvane.Core.Events;

/// <summary>What somebody listens to, to be ended all at once.</summary>
public sealed class Subscriptions
{
    private readonly List<Action> ends = [];

    public void Add<T>(EventHandler<T> listener) where T : class, IEvent => ends.Add(EventManager.SubscribeEventListener(listener));

    public void End()
    {
        ends.ForEach(static end => end());
        ends.Clear();
    }
}
