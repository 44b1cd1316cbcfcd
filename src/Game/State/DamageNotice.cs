namespace Nimbara.State;

/// <summary>Tells the player what the start could not read of the saved game.</summary>
public sealed class DamageNotice : Component
{
    protected override void OnUpdate()
    {
        if (GameStateManager.Instance is not { Lost: { Count: > 0 } lost } game || Scenes.Find(SceneNames.Loading) is not null)
            return;
        game.Lost = [];
        EventManager.TriggerEvent(new PopupShowEvent(
            title: "Something was damaged",
            description: $"On your device we could not read {string.Join(", ", lost)}. That begins anew, and the damaged file is kept."));
    }
}
