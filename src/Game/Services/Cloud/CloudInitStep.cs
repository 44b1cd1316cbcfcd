using System.Collections;

namespace Drennic.Cloud;

/// <summary>A step that needs the back end, and so names <see cref="InitCloud"/> among its dependencies.</summary>
public abstract class CloudInitStep : GameInitStep
{
    protected abstract IEnumerator Run(InitCloud cloud, ICloudApp app);

    protected sealed override IEnumerator Run()
    {
        if (InitCloud.Among(Dependencies) is not { } cloud)
            Fail($"{GetType().Name}: Cannot find InitCloud dependency");
        else if (cloud.CloudApp is not { } app)
            Fail($"{GetType().Name}: The cloud is not available.");
        else
            yield return Run(cloud, app);
    }
}
