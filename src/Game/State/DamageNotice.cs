namespace Nimbara.State;

/// <summary>Tells the player which parts of the saved game are lost.</summary>
public sealed class DamageNotice : Component
{
    protected override void OnUpdate()
    {
        if (GameStateManager.Instance is not { Lost: { Count: > 0 } lost } game || Scenes.Find(SceneNames.Loading) is not null)
            return;
        game.Lost = [];
        EventManager.TriggerEvent(new PopupShowEvent(
            title: "Something was damaged",
            description: $"Part of your saved game is missing or cannot be read: {string.Join(", ", lost)}. It starts afresh. Damaged files are kept."));
    }
}
