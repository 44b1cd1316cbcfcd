using System.Collections;

namespace Nimbara.CloudFunctions;

/// <summary>Makes the functions of the back end callable.</summary>
public sealed class InitFunctionService : CloudInitStep
{
    protected override IEnumerator Run(InitCloud cloud, ICloudApp app)
    {
        var service = new FunctionService { Cloud = app.Functions };
        Scenes.Spawn(new SceneObject("FunctionService") { Components = { service } });
        yield return null;
        service.Register(new IsSuperUser());
        service.Register(new AddPlayerToAnyGroup());
        service.Register(new AddPlayerToGroup());
        service.Register(new GetLeaderboardScores());
        service.Register(new AddScore());
        service.Register(new IsProfane());
        Status = StepStatus.COMPLETE;
    }
}
