namespace Nimbara.Util;

/// <summary>F4 opens the effects panel while the debug menu is switched on.</summary>
public sealed class EffectsKey(EffectsPanel panel) : Component
{
    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.F4) && Scenes.Get<DebugMenu>() is not null)
            panel.Active = !panel.Active;
    }
}
