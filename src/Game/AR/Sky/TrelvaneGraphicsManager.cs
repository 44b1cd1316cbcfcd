namespace Trelvane.SkyOcclusion;

/// <summary>Tells when the phone is held another way round.</summary>
public sealed class TrelvaneGraphicsManager : Singleton<TrelvaneGraphicsManager>
{
    private ScreenOrientation m_previousDeviceOrientation = ScreenOrientation.AutoRotation;

    public event Action<ScreenOrientation>? OnScreenOrientationChanged;

    protected override void OnUpdate()
    {
        if (m_previousDeviceOrientation == Device.Orientation)
            return;
        m_previousDeviceOrientation = Device.Orientation;
        OnScreenOrientationChanged?.Invoke(m_previousDeviceOrientation);
    }
}
