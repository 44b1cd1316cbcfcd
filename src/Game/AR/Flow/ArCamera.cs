namespace Nimbara.AR;

/// <summary>
/// Moves the world's camera in the camera's view. It follows the last picture rather than the phone, or the giants would
/// drift about in it.
/// </summary>
[ExecutionOrder(-50)]
public sealed class ArCamera(SkyOcclusionManager sky, ArSession session, Camera eye) : Component
{
    /// <summary>Whether the player has allowed the camera.</summary>
    public static bool IsAllowed => Device.Permissions.Has(Permissions.Camera);

    protected override void OnEnabled()
    {
        Device.Camera.ImageArrived += Follow;
        eye.Owner.LocalAngles = new Vector3(Device.Gyroscope.Pitch, 0, 0);
    }

    protected override void OnUpdate() => Device.Camera.IsOn = IsAllowed;

    protected override void OnLateUpdate()
    {
        // A wide window shows less of the picture's height.
        var factor = sky.Controller.CameraToScreenAspectRatioFactor;
        eye.FieldOfView = 2 * MathF.Atan(CameraImage.Opening * Math.Min(1, 1 / factor)) * 180 / MathF.PI;
        if (Matrix4x4.Invert(eye.ToPicture, out var fromPicture))
            sky.FinalCombineMaterial.Set(ShaderKeys.CAM_MATRIX_INV_VP, fromPicture);
    }

    protected override void OnDisabled()
    {
        Device.Camera.ImageArrived -= Follow;
        Device.Camera.IsOn = false;
    }

    private void Follow() => eye.Owner.LocalAngles = session.AnglesOf(Device.Camera.Latest!);
}
