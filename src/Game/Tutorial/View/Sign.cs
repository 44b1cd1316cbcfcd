namespace Nimbara.Tutorial;

/// <summary>A part of what lies over the game. It is seen only while the thing is that it speaks of.</summary>
internal sealed class Sign(Element element)
{
    private Vector3 offset;
    private Element? target;
    private GameMode? place;
    private bool isWanted;

    /// <param name="target">Without one it is seen everywhere.</param>
    /// <param name="follows">Keeps its distance from it.</param>
    /// <param name="place">Where the player has to be.</param>
    public void Show(Element? target, bool follows = false, GameMode? place = null)
    {
        (isWanted, this.target, this.place, Follows) = (true, target, place, follows && target is not null);
        if (Follows)
            offset = element.Position - target!.Position;
        element.Active = true;
    }

    public bool Follows { get; set; }

    public void Hide() => isWanted = element.Active = false;

    /// <param name="isPopupOpen">Covers all that lies below the pop-ups.</param>
    /// <param name="mode">Where the player is.</param>
    /// <param name="isCovered">Somebody talks, and nothing is seen.</param>
    public void Update(bool isPopupOpen, GameMode mode, bool isCovered)
    {
        if (!isWanted)
            return;
        if (target is not null && !target.Exists())
        {
            Hide();
            return;
        }

        element.Active = !isCovered && (place is null || place == mode) && (target is null ? !isPopupOpen
            : target.IsActiveInScene && (!isPopupOpen || target.GetInParents<Canvas>() is { Order: >= Layers.PopUps }));
        if (Follows && element.Active)
            element.Position = target!.Position + offset;
    }
}
