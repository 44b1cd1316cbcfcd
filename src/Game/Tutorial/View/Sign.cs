namespace Nimbara.Tutorial;

/// <summary>
/// A part of the tutorial's layer, such as the finger. It is seen only while its target is, and does not appear over
/// something to celebrate.
/// </summary>
internal sealed class Sign(Element element)
{
    private Vector3 offset;
    private Element? target;
    private GameMode? place;
    private bool staysOnTop;

    public bool IsWanted { get; private set; }

    public bool IsMeantFor(GameMode mode) => IsWanted && (place is null || place == mode);

    /// <param name="target">Null for a sign that can always be seen.</param>
    /// <param name="follows">Whether it moves with the target.</param>
    /// <param name="place">Where the player has to be.</param>
    /// <param name="staysOnTop">Whether it is seen over pop-ups, too, if it has no target.</param>
    public void Show(Element? target, bool follows = false, GameMode? place = null, bool staysOnTop = false)
    {
        (IsWanted, this.target, this.place, Follows) = (true, target, place, follows && target is not null);
        this.staysOnTop = staysOnTop && target is null;
        if (Follows)
            offset = element.Position - target!.Position;
    }

    public bool Follows { get; set; }

    public void Hide() => IsWanted = element.Active = false;

    /// <param name="view">Tells what can be seen.</param>
    /// <param name="mode">Where the player is.</param>
    public void Update(TutorialView view, GameMode mode)
    {
        if (!IsWanted)
            return;
        if (target is not null && !target.Exists())
        {
            Hide();
            return;
        }

        element.Active = (element.Active || !view.IsCelebrating) && (staysOnTop ? !view.IsTalking : view.CanSee(target)) && IsMeantFor(mode);
        if (Follows && element.Active)
            element.Position = target!.Position + offset;
    }
}
