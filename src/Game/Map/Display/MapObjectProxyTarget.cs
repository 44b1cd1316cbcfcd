namespace Trelvane.Maps;

/// <summary>Follows a <see cref="MapObjectProxy"/>. It is not hidden while the proxy is gone for just a moment.</summary>
public sealed class MapObjectProxyTarget : Component
{
    private const float DisableTimer = 0.05f;

    private double disableRequestTime;
    private bool proxyRegistered;

    /// <summary>What is moved.</summary>
    public required SceneObject TargetTransform { get; init; }

    public bool DEBUG { get; init; }

    public void RegisterProxy(MapObjectProxy proxy)
    {
        proxyRegistered = true;
        Tell("proxy registered");
    }

    public void EnableTarget()
    {
        disableRequestTime = 0;
        Owner.Active = true;
        Tell("Proxy enabled");
    }

    public void DisableTarget()
    {
        disableRequestTime = Clock.Time;
        Tell("Proxy disabled");
    }

    protected override void OnStarted()
    {
        if (proxyRegistered)
            return;
        Owner.Active = false;
        Tell("disable at start");
    }

    protected override void OnUpdate()
    {
        if (disableRequestTime <= 0 || Clock.Time - disableRequestTime <= DisableTimer)
            return;
        disableRequestTime = 0;
        Owner.Active = false;
    }

    private void Tell(string what)
    {
        if (DEBUG)
            Log.Info($"{what} {Owner.Name}");
    }
}
