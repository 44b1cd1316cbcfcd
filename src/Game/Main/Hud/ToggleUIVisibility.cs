namespace Nimbara.UI.Util;

/// <summary>Hides everything that lies over the world for a photo, a story or a film.</summary>
public sealed class ToggleUIVisibility(params Group[] canvasGroups) : Component
{
    protected override void OnEnabled() => EventManager.SubscribeEventListener<CoreHideUIEvent>(OnHideUI);

    protected override void OnDisabled() => EventManager.UnsubscribeEventListener<CoreHideUIEvent>(OnHideUI);

    private void OnHideUI(CoreHideUIEvent e)
    {
        foreach (var group in canvasGroups)
        {
            group.Opacity = e.Hide ? 0 : 1;
            if (e.Hide)
                group.Hide();
            else
                group.Show();
        }
    }
}
