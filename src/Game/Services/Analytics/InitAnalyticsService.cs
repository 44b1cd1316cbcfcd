using System.Collections;

namespace Nimbara.Analytics;

public sealed class InitAnalyticsService : GameInitStep
{
    protected override IEnumerator Run()
    {
        Scenes.Spawn(new SceneObject("AnalyticsService") { Components = { new AnalyticsService() } });
        Status = StepStatus.COMPLETE;
        yield break;
    }
}
