namespace Nimbara;

/// <summary>What a button does that leads to another game mode.</summary>
public sealed class GameModeEventTrigger(GameMode gameMode)
{
    public void TriggerEvent() => EventManager.TriggerEvent(new CoreChangeGameModeEvent(gameMode));
}
