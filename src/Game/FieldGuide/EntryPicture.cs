namespace Nimbara.UI.Dex;

/// <summary>The picture of a creature in the field guide.</summary>
public sealed class EntryPicture : Element
{
    /// <param name="sprite">Its portrait.</param>
    /// <param name="isPhoto">Whether that is one of the player's photos, which fill their frame.</param>
    /// <param name="margin">Round a drawing.</param>
    public EntryPicture(Sprite? sprite, bool isPhoto, Edges margin) : base("Picture")
    {
        Margin = isPhoto ? 0 : margin;
        // In a tall photo, giants are in the sky, above the streets.
        Components.Add(new Picture { Sprite = sprite, Fit = isPhoto ? PictureFit.Cover : PictureFit.Inside, Focus = new(0.5f, 0.7f) });
    }
}
