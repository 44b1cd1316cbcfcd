namespace Nimbara.Game.Tests;

internal static class Waiting
{
    /// <summary>Lets frames pass until the task has ended, and raises what it failed with.</summary>
    public static void Wait(this HeadlessPlayer player, Task task)
    {
        player.Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }
}
