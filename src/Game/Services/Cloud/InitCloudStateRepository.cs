using System.Collections;

namespace Drennic.Cloud;

/// <summary>Connects what keeps the progress in the cloud.</summary>
public sealed class InitCloudStateRepository : CloudInitStep
{
    protected override IEnumerator Run(InitCloud cloud, ICloudApp app)
    {
        foreach (var repository in Scenes.GetAll<CloudStateRepository>(includeInactive: true))
            repository.Initialize(app, CloudStateRepository.LoggingLevel.Once);
        Status = StepStatus.COMPLETE;
        yield break;
    }
}
