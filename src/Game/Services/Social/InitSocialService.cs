using System.Collections;

namespace Drennic.Social;

/// <summary>Lets the social network start, and does not wait for it.</summary>
public sealed class InitSocialService : GameInitStep
{
    protected override IEnumerator Run()
    {
        Log.Info($"{GameInitTag}: Social Service initializing...");
        var manager = new SocialManager();
        Scenes.Spawn(new SceneObject("SocialManager") { Components = { manager } });
        yield return null;
        manager.Initialize();
        Log.Info($"{GameInitTag}: Social Service initialized successfully");
        Status = StepStatus.COMPLETE;
    }
}
