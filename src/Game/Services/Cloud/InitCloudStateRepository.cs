using System.Collections;

namespace Drennic.Cloud;

/// <summary>Connects what keeps the progress in the cloud.</summary>
public sealed class InitCloudStateRepository : GameInitStep
{
    protected override IEnumerator Run()
    {
        if (InitCloud.Among(Dependencies) is not { } cloud)
        {
            Fail("InitCloudStateRepository: Cannot find InitCloud dependency");
            yield break;
        }

        if (cloud.CloudApp is not { } app)
        {
            Fail("InitCloudStateRepository: The cloud is not available.");
            yield break;
        }

        foreach (var repository in Scenes.GetAll<CloudStateRepository>(includeInactive: true))
            repository.Initialize(app, CloudStateRepository.LoggingLevel.Once);
        Status = StepStatus.COMPLETE;
    }
}
