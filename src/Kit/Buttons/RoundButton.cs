namespace Nimbara.UI.Look;

/// <summary>A round button with a picture: <c>new RoundButton("icons/close", "Close") { At = Side.TopRight }</c>.</summary>
public sealed class RoundButton : LippedButton
{
    private readonly float share;

    /// <param name="picture">An icon, which takes the colour of text, or any other picture.</param>
    /// <param name="name">What the button does, in a word or two.</param>
    /// <param name="tone">White unless given.</param>
    public RoundButton(string picture, string name, ButtonTone? tone = null) : base(name, tone ?? ButtonTone.White, round: true)
    {
        var isIcon = picture.StartsWith("icons/", StringComparison.Ordinal);
        share = isIcon ? 1.05f : 1.35f;
        Picture.Key = picture;
        if (isIcon)
            Ink(Picture);
        Face.Children.Add(new Element("Picture") { Components = { Picture } });
        Radius = 48;
    }

    public Picture Picture { get; } = new();

    /// <summary>The radius of the face. The lip is added below.</summary>
    public float Radius
    {
        set
        {
            Size = new Vector2(2 * value, 2 * value / (1 - ButtonSurface.LipShare));
            Picture.Element.Size = new Vector2(value * share);
        }
    }
}
