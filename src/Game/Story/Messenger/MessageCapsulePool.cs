namespace Nimbara.Story;

/// <summary>The messages of one kind: those on the screen, and those that wait to be used again.</summary>
/// <param name="template">Builds a message with a <see cref="MessageCapsule"/> on its object.</param>
/// <param name="waitingPlace">The parent of the unused messages.</param>
public sealed class MessageCapsulePool(Func<Element> template, SceneObject waitingPlace)
{
    private readonly Stack<MessageCapsule> waiting = [];
    private readonly List<MessageCapsule> active = [];

    /// <returns>One that is not on the screen yet.</returns>
    public MessageCapsule Take()
    {
        if (!waiting.TryPop(out var capsule))
        {
            var made = template();
            made.Active = false;
            capsule = waitingPlace.AddChild(made).Get<MessageCapsule>()!;
        }

        active.Add(capsule);
        return capsule;
    }

    public void TakeBackAll()
    {
        foreach (var capsule in active)
        {
            if (!capsule.Exists())
                continue;
            capsule.OnSentToPool.Invoke();
            capsule.Owner.Active = false;
            capsule.Owner.SetParent(waitingPlace, keepPlace: false);
            waiting.Push(capsule);
        }

        active.Clear();
    }
}
