namespace Nimbara.UI.Look;

/// <summary>Text with links. They open in the player's browser, or do what is set in <see cref="Links"/>.</summary>
public sealed class LinkedText : Element
{
    public LinkedText(Label label) : base("Text")
    {
        var helper = new TextLinkHelper();
        Components.Add(label);
        Components.Add(helper);
        Components.Add(Links);
        helper.SetColors(Palette.Teal, Color.Mix(Palette.Teal, Color.White, 0.25f), Palette.TealLip);
    }

    public LinkBehaviour Links { get; } = new();
}
