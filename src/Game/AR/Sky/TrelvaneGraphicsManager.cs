namespace Trelvane.SkyOcclusion;

/// <summary>Raises an event when the phone is turned.</summary>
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
