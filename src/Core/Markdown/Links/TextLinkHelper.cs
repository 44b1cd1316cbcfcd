using System.Collections;

namespace Trelvane.Core.MDText.Links;

/// <summary>Highlights the links in its object's label, and reports hovers and clicks.</summary>
public sealed class TextLinkHelper : Component, IPointerEnter, IPointerLeave, IPress, IRelease, IClick
{
    private PointerEvent? pointerOver;
    private bool pointerIsDown;
    private TextLink? hovered;

    public Color LinkNormalColor { get; private set; } = Color.Hex("1D7CEA");

    public Color LinkHoveredColor { get; private set; } = Color.Hex("4892E7");

    /// <summary>The colour of a pressed link.</summary>
    public Color LinkClickColor { get; private set; } = Color.Hex("266CBE");

    /// <summary>Passes the id of the link.</summary>
    public event Action<string>? OnLinkClicked;

    public event Action<string>? OnLinkHovered;

    public event Action? OnLinkHoverEnded;

    private Label TextComponent =>
        field ??= Owner.Get<Label>() ?? throw new InvalidOperationException($"{Owner} has no label with links.");

    public void SetColors(Color linkNormalColor, Color linkHoveredColor, Color linkClickColor)
    {
        (LinkNormalColor, LinkHoveredColor, LinkClickColor) = (linkNormalColor, linkHoveredColor, linkClickColor);
        PaintAll();
    }

    /// <summary>To be called when the label's text has changed.</summary>
    public void LinkDataUpdated()
    {
        hovered = null;
        PaintAll();
    }

    protected override void OnCreated() => TextComponent.TakesTouches = true;

    protected override void OnEnabled()
    {
        hovered = null;
        Run(PaintOnceTextIsThere());
    }

    protected override void OnUpdate()
    {
        if (pointerOver is null || pointerIsDown)
            return;
        var link = TextComponent.LinkAt(pointerOver.Position);
        if (link is null)
            EndHover();
        else if (link.Start != hovered?.Start)
            Hover(link);
    }

    protected override void OnDisabled()
    {
        pointerOver = null;
        EndHover();
    }

    void IPointerEnter.OnPointerEnter(PointerEvent pointer) => (pointerOver, pointerIsDown) = (pointer, false);

    void IPointerLeave.OnPointerLeave(PointerEvent pointer)
    {
        pointerOver = null;
        EndHover();
        PaintAll();
    }

    void IPress.OnPress(PointerEvent pointer)
    {
        pointerIsDown = true;
        Paint(hovered, LinkClickColor);
    }

    void IRelease.OnRelease(PointerEvent pointer)
    {
        pointerIsDown = false;
        Paint(hovered, LinkNormalColor);
        hovered = null;
    }

    /// <summary>Clicks the link that was pressed, even if the pointer has left it.</summary>
    void IClick.OnClick(PointerEvent pointer)
    {
        if (TextComponent.LinkAt(pointer.PressPosition) is { } link)
            OnLinkClicked?.Invoke(link.Id);
    }

    private void Hover(TextLink link)
    {
        Paint(hovered, LinkNormalColor);
        hovered = link;
        Paint(link, LinkHoveredColor);
        OnLinkHovered?.Invoke(link.Id);
    }

    private void EndHover()
    {
        if (hovered is null)
            return;
        Paint(hovered, LinkNormalColor);
        hovered = null;
        OnLinkHoverEnded?.Invoke();
    }

    private IEnumerator PaintOnceTextIsThere()
    {
        yield return null;
        PaintAll();
    }

    private void PaintAll()
    {
        foreach (var link in TextComponent.Links)
            Paint(link, LinkNormalColor);
    }

    private void Paint(TextLink? link, Color color)
    {
        // The text may have changed in the meantime.
        if (link is not null && link.Start + link.Text.Length <= TextComponent.PlainText.Length)
            TextComponent.ColorCharacters(link.Start, link.Text.Length, color);
    }
}
