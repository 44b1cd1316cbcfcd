namespace Trelvane.Core.Events;

/// <summary>Several subscriptions that are ended together.</summary>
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
