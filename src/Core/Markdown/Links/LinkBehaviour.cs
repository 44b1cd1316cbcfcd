namespace Trelvane.Core.MDText.Links;

/// <summary>Opens the links in its object's label in the browser, unless another action is set for them.</summary>
public sealed class LinkBehaviour : Component
{
    private readonly Dictionary<string, Action> customLinks = [];

    private TextLinkHelper Links =>
        field ??= Owner.Get<TextLinkHelper>() ?? throw new InvalidOperationException($"{Owner} has no links to follow.");

    public void SetCustomLink(string linkID, Action linkAction) => customLinks[linkID] = linkAction;

    protected override void OnCreated() => Links.OnLinkClicked += Follow;

    protected override void OnDestroyed() => Links.OnLinkClicked -= Follow;

    private void Follow(string linkID)
    {
        if (customLinks.TryGetValue(linkID, out var action))
            action();
        else
            Web.Open(linkID);
    }
}
