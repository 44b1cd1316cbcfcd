namespace Nimbara.UI.Dex;

/// <summary>A part of the notebook with a list that can be scrolled.</summary>
public sealed class ScrollWindow : Element
{
    /// <param name="name">Of the object.</param>
    /// <param name="top">Its distance from the notebook's upper edge.</param>
    /// <param name="content">The list, of any height.</param>
    public ScrollWindow(string name, float top, Element content) : base(name)
    {
        Margin = new Edges(0, top, 0, 0);
        Scroll = new ScrollView { Content = content };
        Components.Add(new Mask());
        Components.Add(Scroll);
        Children.Add(content);
    }

    public ScrollView Scroll { get; }
}
