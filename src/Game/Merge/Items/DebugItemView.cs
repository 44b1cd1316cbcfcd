using System.Globalization;

namespace Drennic.Merge;

/// <summary>Shows the level of an item as a number if its picture is missing, or if developers want to see it.</summary>
public sealed class DebugItemView : Component
{
    private readonly Subscriptions subscriptions = new();
    private bool showLevel;
    private bool showsAll;

    public required Label DebugLevel { get; init; }

    public required ItemView ItemView { get; init; }

    /// <summary>Shows or hides the level of the current item.</summary>
    public void ShowDebugLevelText(bool show)
    {
        showLevel = show;
        Refresh();
    }

    protected override void OnCreated() => showsAll = GameParameters.Current.EnableDebugItemLevelText;

    protected override void OnEnabled()
    {
        ItemView.OnSpriteUpdate += Refresh;
        subscriptions.Add<MergeShowLevelsEvent_DEBUG>(e =>
        {
            showsAll = e.Show;
            Refresh();
        });
        Refresh();
    }

    protected override void OnDisabled()
    {
        ItemView.OnSpriteUpdate -= Refresh;
        subscriptions.End();
    }

    private void Refresh()
    {
        DebugLevel.Owner.Active = ItemView.HasItem && (showLevel || showsAll);
        DebugLevel.Text = ItemView.Level.ToString(CultureInfo.InvariantCulture);
    }
}
