namespace Nimbara.Util;

/// <summary>F4 opens the effects for those who have switched the debug menu on.</summary>
public sealed class EffectsKey(EffectsPanel panel) : Component
{
    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.F4) && LocalSettingsManager.Instance is { DebugEnabled: true })
            panel.Active = !panel.Active;
    }
}
