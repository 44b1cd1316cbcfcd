namespace Drennic.Cloud;

/// <summary>
/// A back end on the player's own machine: it publishes what is authored under <c>content/cloud</c> and keeps its
/// data in the data folder. It needs the network as a real one would.
/// </summary>
public sealed class LocalCloud : ICloud, ICloudApp
{
    private readonly LocalCrashReports crashReports = new();

    public LocalCloud() => RemoteConfig = new LocalRemoteConfig(this);

    /// <summary>What the check of the device's components finds.</summary>
    public CloudStatus Components { get; set; }

    /// <summary>While it is set, every request fails with it.</summary>
    public string? Outage { get; set; }

    public LocalRemoteConfig RemoteConfig { get; }

    public bool CollectsCrashReports
    {
        get => crashReports.IsCollecting;
        set => crashReports.IsCollecting = value;
    }

    ICloudApp ICloud.App => this;

    IRemoteConfig ICloudApp.RemoteConfig => RemoteConfig;

    ICloudFunctions ICloudApp.Functions => new LocalCloudFunctions(this);

    public ICloudAnalytics Analytics { get; } = new LocalAnalytics();

    public ICloudMessaging Messaging { get; } = new LocalMessaging();

    public Task<CloudStatus> CheckComponents() => Answer(() => Components);

    /// <summary>Answers a call that goes over the network.</summary>
    internal Task<T> Request<T>(Func<T> work) => Answer(() =>
    {
        if (!Device.IsOnline)
            throw new IOException("The cloud cannot be reached.");
        if (Outage is { } outage)
            throw new IOException(outage);
        return work();
    });

    /// <summary>Answers in a later frame, on the main thread.</summary>
    internal static Task<T> Answer<T>(Func<T> work)
    {
        var told = new TaskCompletionSource<T>();
        MainThread.Post(() =>
        {
            try
            {
                told.SetResult(work());
            }
            catch (Exception exception)
            {
                told.SetException(exception);
            }
        });
        return told.Task;
    }
}
