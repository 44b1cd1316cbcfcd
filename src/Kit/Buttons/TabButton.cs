namespace Nimbara.UI.Tabs;

/// <summary>One of several buttons of which one is chosen.</summary>
public sealed class TabButton : Component, IClick
{
    public TabGroup? TabGroup { get; internal set; }

    /// <summary>Shown while the tab is chosen; <see cref="DefaultBackground"/> while it is not.</summary>
    public SceneObject? SelectedBackground { get; init; }

    public SceneObject? DefaultBackground { get; init; }

    /// <summary>Two pictures that the owner of the tab may switch, such as the two ways to sort a list.</summary>
    public SceneObject? SelectedIcon { get; init; }

    public SceneObject? DefaultIcon { get; init; }

    public ActionList TabSelected { get; init; } = [];

    public void SetButtonImages(bool canSet)
    {
        SelectedBackground?.Active = canSet;
        DefaultBackground?.Active = !canSet;
    }

    public void SetIconImage(bool toggle)
    {
        SelectedIcon?.Active = toggle;
        DefaultIcon?.Active = !toggle;
    }

    void IClick.OnClick(PointerEvent pointer)
    {
        AudioManager.Play("tab");
        Select();
    }

    internal void Select()
    {
        TabGroup?.OnTabButtonSelected(this);
        TabSelected.Invoke();
    }
}
