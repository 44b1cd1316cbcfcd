using System.Collections;

namespace Nimbara.AssetManagement;

/// <summary>
/// Reads all authored content up front: a mistake in a file stops the start and is shown with its place,
/// instead of stopping the player in the middle of the game.
/// </summary>
public sealed class InitContent : GameInitStep
{
    private Task<(AuthoredContent? Content, string Fault)>? loading;

    /// <summary>Started before the first step, because it takes a while.</summary>
    protected override void OnCreated() => loading = MainThread.RunBeside(Load);

    protected override IEnumerator Run()
    {
        yield return loading;
        var (content, fault) = loading!.Result;
        if (content is null)
        {
            Fail(fault);
            yield break;
        }

        Scenes.Spawn(new SceneObject("Content") { Components = { content } });
        Status = StepStatus.COMPLETE;
    }

    private static (AuthoredContent?, string) Load()
    {
        try
        {
            var content = AuthoredContent.Load();
            var faults = string.Join('\n', content.FindFaults());
            return faults.Length == 0 ? (content, "") : (null, faults);
        }
        catch (DefinitionException fault)
        {
            return (null, fault.Message);
        }
    }
}
