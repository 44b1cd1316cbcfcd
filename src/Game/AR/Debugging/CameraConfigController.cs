namespace Trelvane.SkyOcclusion.Utils;

/// <summary>Lists the resolutions of the phone's camera. This one has a single one.</summary>
public sealed class CameraConfigController(DropDown dropDown) : Component
{
    private const int FramesPerSecond = 30;

    protected override void OnUpdate()
    {
        if (Device.Camera.Latest is null || IsFilled)
            return;
        IsFilled = true;
        dropDown.Options.Clear();
        dropDown.Options.Add($"{CameraImage.Width}x{CameraImage.Height} at {FramesPerSecond} Hz");
        dropDown.SetQuietly(0);
    }

    public bool IsFilled { get; private set; }
}
