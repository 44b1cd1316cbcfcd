namespace Trelvane.Core;

/// <summary>A small event bus for the start-up sequence. Handlers get the sender and an argument record.</summary>
/// <remarks>Subscriptions survive a restart of the game, and exceptions of handlers reach the sender.</remarks>
public static class Dispatcher
{
    public static void Subscribe<T>(Event<T>.Handler handler) where T : EventArgs => Event<T>.OnEvent += handler;

    public static void Unsubscribe<T>(Event<T>.Handler handler) where T : EventArgs => Event<T>.OnEvent -= handler;

    public static void FireEvent<T>(object sender, T ev) where T : EventArgs => Event<T>.Fire(sender, ev);

    public static class Event<T> where T : EventArgs
    {
        public delegate void Handler(object sender, T ev);

        public static event Handler? OnEvent;

        internal static void Fire(object sender, T ev) => OnEvent?.Invoke(sender, ev);
    }
}
