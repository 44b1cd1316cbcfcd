using System.Collections;

namespace Nimbara.AssetManagement;

/// <summary>
/// Reads what is authored before anything stands on it: a wrong word in a file stops the start and says where it is,
/// rather than the player in the middle of the game.
/// </summary>
public sealed class InitContent : GameInitStep
{
    protected override IEnumerator Run()
    {
        string? fault = null;
        var loading = MainThread.RunBeside(() =>
        {
            try
            {
                return AuthoredContent.Load();
            }
            catch (DefinitionException exception)
            {
                fault = exception.Message;
                return null;
            }
        });
        yield return loading;
        if (loading.Result is not { } content)
        {
            Fail(fault!);
            yield break;
        }

        Scenes.Spawn(new SceneObject("Content") { Components = { content } });
        Status = StepStatus.COMPLETE;
    }
}
