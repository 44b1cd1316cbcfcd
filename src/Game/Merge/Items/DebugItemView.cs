using System.Globalization;
using Drennic.Events;
using Nimbara.Data;

namespace Drennic.Merge;

/// <summary>Shows the level of an item as a number: where its picture is missing, or on all when developers ask for it.</summary>
public sealed class DebugItemView : Component
{
    private bool showLevel = true;

    public required Label DebugLevel { get; init; }

    public required ItemView ItemView { get; init; }

    public void ShowDebugLevelText(bool show)
    {
        showLevel = show;
        Show(show);
    }

    protected override void OnStarted() => Show(showLevel && ItemView.HasItem && GameParameters.Instance is not { EnableDebugItemLevelText: false });

    protected override void OnEnabled()
    {
        ItemView.OnSpriteUpdate += OnSpriteUpdate;
        EventManager.SubscribeEventListener<MergeShowLevelsEvent_DEBUG>(OnShowLevels);
    }

    protected override void OnDisabled()
    {
        ItemView.OnSpriteUpdate -= OnSpriteUpdate;
        EventManager.UnsubscribeEventListener<MergeShowLevelsEvent_DEBUG>(OnShowLevels);
    }

    private void OnSpriteUpdate() => Show(showLevel && ItemView.HasItem);

    private void OnShowLevels(MergeShowLevelsEvent_DEBUG e) => ShowDebugLevelText(e.Show);

    private void Show(bool shown)
    {
        DebugLevel.Owner.Active = shown;
        DebugLevel.Text = shown ? ItemView.Level.ToString(CultureInfo.InvariantCulture) : "";
    }
}
