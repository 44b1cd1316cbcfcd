namespace Nimbara.UI.Look;

/// <summary>
/// Something that the player has to know before the game can go on: somebody of the office says it on a card.
/// What is added to <see cref="Card"/> stands below the text.
/// </summary>
public sealed class Notice : Element
{
    private readonly Glass glass = new();

    /// <param name="name">The name of the object.</param>
    /// <param name="portrait">Who says it, a picture among the characters.</param>
    /// <param name="title">In a few words.</param>
    /// <param name="text">What has happened, and what helps.</param>
    public Notice(string name, string portrait, string title, string text) : base(name)
    {
        Margin = 0;
        Card = new DialogCard($"characters/{portrait}", title, text) { Components = { new PopIn(), new SFXTrigger("popup-open") { PlayOnEnable = true } } };
        Components.Add(new EnterKey());
        Children.Add([glass, Card]);
    }

    /// <summary>The blurred picture of what lies behind.</summary>
    public Backdrop Glass => glass.Backdrop;

    /// <summary>How much of it is covered, from 0 to 1.</summary>
    public float Dim { set => glass.Dim = value; }

    public Label Text => Card.Text;

    public DialogCard Card { get; }
}
